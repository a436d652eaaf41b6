/*
 * Takes a pooled cell for each registered buff, gives it back when the buff is unregistered, and
 * spaces the row anew after either change.
 */
using JetBrains.Annotations;
using Thornvale.Game.Battle.Units;

namespace Thornvale.Game.Ui.Battle;

/// <summary>A row with a cell for each buff of a unit, centred on this object.</summary>
[PublicAPI]
public sealed class BuffUI : Component
{
    public const float BUFF_SIZE_X = .6f;

    readonly List<CellBuff> _listBuff = [];

    static Pool Pool => Pools.Of(ePoolType.UI.ToEnumString());

    public void RegisterBuff(Buff buff)
    {
        var cell = Pool.Spawn<CellBuff>(ePoolUIType.CellBuff.ToEnumString(), Object);
        cell.InitCell(buff);
        _listBuff.Add(cell);
        Arrange();
    }

    public void UnRegisterBuff(Buff buff)
    {
        // An unknown buff is ignored. One registered twice has two cells and loses one per call.
        if (_listBuff.Find(cell => cell.BindedBuff == buff) is not { } found) return;
        _listBuff.Remove(found);
        Pool.Return(found.Object);
        Arrange();
    }

    void Arrange()
    {
        // Two cells stand at -.3 and .3, three at -.6, 0 and .6.
        for (int i = 0; i < _listBuff.Count; i++)
            _listBuff[i].Object.Position = Vector3.UnitX * BUFF_SIZE_X * (i - (_listBuff.Count - 1) / 2f);
    }
}
