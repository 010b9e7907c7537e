/**
 * The bundler looks for every kind of `.ts` file before any `.tsx`, so beside "form.ts" it never finds
 * "form.native.tsx".
 */
export function findUnbundledVariants(files: string[]): string[] {
  const all = new Set(files);
  return files
    .filter((file) => /\.(native|web|ios|android)\.tsx$/.test(file))
    .map((file) => [file, file.replace(/\.\w+\.tsx$/, '.ts')] as const)
    .filter(([, plain]) => all.has(plain))
    .map(([file, plain]) => `${file} is never bundled: rename ${plain} to .tsx`);
}
