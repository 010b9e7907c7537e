/** What the editor tells each of its sections. */
export interface SectionProps<Value> {
  data: Value;
  /** Replaces the section in the editor's history. */
  onChange: (value: Value) => void;
  /** Saves this one section with that value. */
  onSave: (value: Value) => void;
  /** The editor has several sections, and one button below them saves all. */
  isCompleted: boolean;
  isSaving: boolean;
  isLoading: boolean;
  isEditable: boolean;
  /** The section is marked as missing information. */
  isError: boolean;
  isUnifiedSection: boolean;
  isLast: boolean;
}

export interface RowItem {
  key: string;
  title: string;
  status?: string;
  description?: string;
  missingLabel?: string;
  isActionEnabled: boolean;
  actionTitle: string;
  actionCallback: () => void;
}
