// What every entry needs first: the standard globals that an engine lacks, and the fetching of modules that load later.
import 'expo';
