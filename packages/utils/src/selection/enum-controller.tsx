import type { ReactNode } from 'react';
import { equalExclude, equalIncludes } from './equality';

export interface OptionRecord<Option> {
  item: Option;
  index: number;
  length: number;
  isSelected: boolean;
  onToggle: () => void;
  order: number | undefined;
  centered: unknown;
}

interface CommonProps<Option, Value> {
  data: Option[];
  /** An option's value. */
  identity?: (option: Option) => Value;
  getOrder?: (option: Option) => number;
  /** Handed to every option. */
  centered?: unknown;
  children: (options: OptionRecord<Option>[]) => ReactNode;
}

interface SingleChoice<Value> {
  isSingleChoice: true;
  selected?: Value;
  /** Also hears of a tap on the selected option, which stays selected. */
  onSelectionChange?: (value: Value) => void;
}

interface MultipleChoice<Value> {
  isSingleChoice?: false;
  selected: Value[];
  onSelectionChange?: (values: Value[]) => void;
}

type Props<Option, Value> = CommonProps<Option, Value> & (SingleChoice<Value> | MultipleChoice<Value>);

/**
 * Keeps a list of options and its selection together; what it looks like is up to `children`. Without `identity` an
 * option is its own value.
 */
export function EnumController<Option>(props: Props<Option, Option>): ReactNode;
export function EnumController<Option, Value>(
  props: Props<Option, Value> & Required<Pick<Props<Option, Value>, 'identity'>>,
): ReactNode;
export function EnumController(props: Props<unknown, unknown>): ReactNode {
  const { data, identity = (option) => option, getOrder, centered, children } = props;
  return children(
    data.map((item, index) => ({
      item,
      index,
      length: data.length,
      ...getChoice(props, identity(item)),
      order: getOrder?.(item),
      centered,
    })),
  );
}

function getChoice(choice: SingleChoice<unknown> | MultipleChoice<unknown>, value: unknown) {
  if (choice.isSingleChoice) {
    return {
      isSelected: equalIncludes([choice.selected], value),
      onToggle: () => choice.onSelectionChange?.(value),
    };
  }
  const { selected, onSelectionChange } = choice;
  if (!Array.isArray(selected)) {
    throw new Error('if not providing isSingleChoice=true, selected must be an array');
  }
  const isSelected = equalIncludes(selected, value);
  return {
    isSelected,
    onToggle: () => onSelectionChange?.(isSelected ? equalExclude(selected, value) : [...selected, value]),
  };
}
