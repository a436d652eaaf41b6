using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Relics;

/// <summary>The selected relic with its three effects.</summary>
public abstract class RelicInfoViewBase : Component
{
    protected CellItemView cell = null!;
    protected Label txtRelicName = null!, txtRelicDescEquipValue = null!, txtRelicDescBaseValue1 = null!, txtRelicDescBaseValue2 = null!;

    ItemDataRelic? _binededData;

    /// <summary>Called after the view has changed the relic.</summary>
    public Action? OnUpdate { get; set; }

    protected ItemDataRelic Relic => _binededData ?? throw new InvalidOperationException($"{this} has no relic.");

    /// <summary>Connects the buttons, in a view that has any.</summary>
    public virtual void Init() { }

    /// <summary>Anything but a relic hides the view.</summary>
    public void Select(IItemData? data)
    {
        _binededData = data as ItemDataRelic;
        Object.SetActive(_binededData is not null);
        if (_binededData is not null) UpdateView();
    }

    public virtual void UpdateView() => UpdateInfo();

    public void UpdateInfo()
    {
        var row = Relic.SpecRelic;
        txtRelicName.TextLocalize(Relic.SpecItem.name_key);
        txtRelicDescEquipValue.WriteEffect(row.equip_type, Relic.GetEquipValue());
        txtRelicDescBaseValue1.WriteEffect(row.basic_type_1, Relic.GetBasicValue1());
        txtRelicDescBaseValue2.WriteEffect(row.basic_type_2, Relic.GetBasicValue2());
        cell.InitCell(eItemCellViewType.RELIC, Relic);
    }
}

/// <summary>Read-only: relics are not raised in a dream.</summary>
public sealed class RelicInfoViewDream : RelicInfoViewBase;
