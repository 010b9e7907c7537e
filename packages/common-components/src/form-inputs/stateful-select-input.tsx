import isEqual from 'fast-deep-equal';
import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { EnumController, type OptionRecord } from '#/utils/src/selection/enum-controller';
import { CheckBoxButton } from '#/zelkui/src/check-box-button/check-box-button';
import { ContainerWithSeparator } from '#/zelkui/src/container-with-separator/container-with-separator';
import { DropdownV2 } from '#/zelkui/src/dropdown-v2/dropdown-v2';

type SelectInputProps<Option, Value> = {
  /** A picker holds one value, so several choices are always buttons. */
  variant?: 'buttons' | 'picker';
  options: Option[];
  /** What the selection holds of an option. Values are compared by their content. */
  identity: (option: Option) => Value;
  title: (option: Option) => string;
  style?: StyleProp<ViewStyle>;
} & (
  | { isSingleChoice: true; value?: Value; onValueChange?: (value: Value) => void }
  | { isSingleChoice?: false; value?: Value[]; onValueChange?: (values: Value[]) => void }
);

/** A choice among options that shows each press at once, also while its owner is still saving the one before. */
export function StatefulSelectInput<Option, Value>(props: SelectInputProps<Option, Value>) {
  const { variant, options, identity, title, style } = props;
  const [one, setOne] = useFollowing(props.isSingleChoice ? props.value : undefined);
  const [several, setSeveral] = useFollowing(props.isSingleChoice ? undefined : props.value);

  const renderButtons = (records: OptionRecord<Option>[]) => (
    <ContainerWithSeparator style={style}>
      {records.map(({ item, index, isSelected, onToggle }) => (
        <CheckBoxButton key={index} isSelected={isSelected} onPress={onToggle}>
          {title(item)}
        </CheckBoxButton>
      ))}
    </ContainerWithSeparator>
  );

  if (!props.isSingleChoice) {
    const change = (values: Value[]) => {
      setSeveral(values);
      props.onValueChange?.(values);
    };
    return (
      <EnumController data={options} identity={identity} selected={several || []} onSelectionChange={change}>
        {renderButtons}
      </EnumController>
    );
  }

  const renderPicker = (records: OptionRecord<Option>[]) => {
    const rows = records.map((record) => ({ ...record, label: title(record.item) }));
    const chosen = rows.find(({ isSelected }) => isSelected);
    return (
      <DropdownV2
        data={rows}
        labelField="label"
        valueField="index"
        value={chosen}
        style={style}
        onChange={(row) => row.onToggle()}
      />
    );
  };
  const change = (value: Value) => {
    setOne(value);
    props.onValueChange?.(value);
  };
  return (
    <EnumController isSingleChoice data={options} identity={identity} selected={one} onSelectionChange={change}>
      {variant === 'picker' ? renderPicker : renderButtons}
    </EnumController>
  );
}

/** A state that takes the given value again whenever that changes. */
function useFollowing<Value>(given: Value): [Value, (value: Value) => void] {
  const [state, setState] = useState({ given, value: given });
  if (!isEqual(state.given, given)) setState({ given, value: given });
  return [state.value, (value) => setState({ given, value })];
}
