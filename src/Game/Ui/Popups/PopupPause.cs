/*
 * Freezes the battle by setting the base time scale to 0 while the popup is shown, and sets it
 * back to 1 on closing. Show resets the text to the normal one, so a caller that wants another has
 * to call SetDescType after Show. Leaving goes through OnClickClose first, so time runs again
 * before the battle mode changes to the stage.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Popups;

/// <summary>Pauses a dungeon battle and offers to resume or leave.</summary>
[Popup(ePopupType.PAUSE)]
public sealed class PopupPause : PopupBase
{
    SceneObject goNormalDesc = null!, goTrialTowerDesc = null!, goBossRaidDesc = null!;

    public override void Show()
    {
        base.Show();
        TimeManager.SetBaseTimeScale(0);
        SetDescType(eDungeonType.NONE);
    }

    /// <summary>Selects the text that explains what leaving this dungeon costs.</summary>
    public void SetDescType(eDungeonType type)
    {
        var shown = type switch
        {
            eDungeonType.TRIAL_TOWER or eDungeonType.GUILDRAID => goTrialTowerDesc,
            eDungeonType.BOSSRAID => goBossRaidDesc,
            _ => goNormalDesc,
        };
        foreach (var desc in (ReadOnlySpan<SceneObject>)[goNormalDesc, goTrialTowerDesc, goBossRaidDesc]) desc.SetActive(desc == shown);
    }

    public override void OnClickClose()
    {
        TimeManager.SetBaseTimeScale(1);
        base.OnClickClose();
    }

    public void OnClickExit()
    {
        OnClickClose();
        InGameManager.ChangeBattleMode(eBattleMode.STAGE);
    }

    /// <summary>
    /// Covers a popup that is disabled without OnClickClose, which would otherwise leave the time
    /// scale at 0.
    /// </summary>
    protected override void Disabled()
    {
        TimeManager.SetBaseTimeScale(1);
        base.Disabled();
    }
}
