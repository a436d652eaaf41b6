namespace Thornvale.Game.Ui.Battle;

/// <summary>Whether the hero uses his skills and changes his weapon by himself.</summary>
public sealed partial class ButtonAutoBattle : Component
{
    const string Key = "AutoBattle";

    public static bool IsActive => ScenarioBattleController.IsPrologueSetting || ScenarioBattleController.IsPrologueArgerScene
        || Preferences.GetInt(Key) == 1 || InGameManager.BattleMode == eBattleMode.MONSTER_CARD;
}

/// <summary>Whether the guardian comes by itself when it can.</summary>
public sealed partial class ButtonAutoGuardian : Component
{
    const string Key = "AutoGuardian";

    public static bool IsActive => ScenarioBattleController.IsPrologueSetting || Preferences.GetInt(Key) == 1;
}
