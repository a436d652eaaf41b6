namespace Thornvale.Game.Common;

/// <content>What needs the game's data.</content>
public static partial class Utils
{
    /// <summary>Large for what piles up, whole for what is counted.</summary>
    public static string GetAmountTextForDisplay(SpecItem item, long amount) =>
        PilesUp(item) ? GetAlphabetText(amount) : GetThousandCommaText(amount);

    /// <summary>As <see cref="GetAmountTextForDisplay"/> without making a string: for amounts that count while the battle runs.</summary>
    public static void WriteAmount(this Label label, SpecItem item, long amount)
    {
        if (PilesUp(item)) label.WriteAlphabet(amount);
        else label.Write(amount, "#,0");
    }

    /// <summary>As <see cref="GetAlphabetText"/> without making a string.</summary>
    public static void WriteAlphabet(this Label label, double number)
    {
        Span<char> letters = stackalloc char[LongestAlphabetText];
        label.Write(letters[..WriteAlphabetText(number, letters)]);
    }

    /// <summary>Items whose picture changes with the event that is open.</summary>
    public static bool CheckEventItemIcon(int index) => index is 801 or 802 or 81035;

    public static string GetEventItemIcon(int index) => index switch
    {
        801 when SummerEventSystem.IsOpened => "UI_Currency_Icon_EventSummer_01",
        802 when SummerEventSystem.IsOpened => "UI_Currency_Icon_EventSummer_02",
        81035 => DreamSystem.GetTheme() switch
        {
            eDreamTheme.FIRE => "UI_Dream_Pass_Icon_F",
            eDreamTheme.ICE => "UI_Dream_Pass_Icon_I",
            _ => "UI_Dream_Pass_Icon_L",
        },
        _ => "bugSprite",
    };

    /// <summary>The product that opens the paid side of a pass. Passes of events are bought elsewhere: NONE.</summary>
    public static eProductID GetProductIdForPass(SpecPass pass)
    {
        string? kind = pass.pass_type switch
        {
            ePassType.STAGE_CLEAR => $"stage_{pass.group_id}",
            ePassType.LEVEL => $"level_{pass.group_id}",
            ePassType.SUMMON => $"summon_{pass.group_id}",
            ePassType.HUNT => "hunt",
            _ => null,
        };
        return Enum.TryParse($"qvex_pass_{kind}", out eProductID product) ? product : eProductID.NONE;
    }

    /// <summary>The number of a stage within its chapter.</summary>
    public static int GetStageForDisplay(int stageOrder)
    {
        var stages = SpecCall.GetStageByType(InGameManager.Theme == eGameTheme.NORMAL ? eStageType.NORMAL : DreamSystem.GetStageType());
        int? chapter = null;
        foreach (var stage in stages)
            if (stage.stage_order == stageOrder) chapter = stage.chapter_order;

        int before = 0;
        foreach (var stage in stages)
            if (stage.chapter_order == chapter - 1) before = Math.Max(before, stage.stage_order);
        return stageOrder - before;
    }

    /// <summary>What a skill does, as the game data list it.</summary>
    public static List<SkillAbilityData> CreateSkillAbilityListFromSkillId(UnitBase owner, int skillId)
    {
        var rows = SpecCall.GetSkillAbilityLink(skillId);
        var abilities = new List<SkillAbilityData>(rows.Count);
        for (int i = 0; i < rows.Count; i++)
        {
            var row = rows[i];
            abilities.Add(new SkillAbilityData(owner, row.type, row.argument_a, row.argument_b, row.argument_c, row.apply_count,
                row.apply_interval, row.probability, row.retention_time));
        }
        return abilities;
    }

    /// <summary>Up to five icons of the item fly from a place on the screen to where it is counted.</summary>
    public static void CreateDroppedItemForUI(SpecItem item, Vector3 from, long amount) =>
        DroppedItemController.CreateDroppedItem(eDroppedItemType.UI, item, amount, from);

    /// <summary>
    /// The skin of the hero's tail: it grows with the tiers of his orbs, and in the second tier with each orb that is finished.
    /// </summary>
    public static string GetHeroTailString()
    {
        const int all = 9;
        var orbs = PDManager.Data.FoxOrb;
        int tier = orbs.GetCurrentTier();
        var finished = orbs.LevelledOrbs(tier).Where(static orb => orb.Unlocked && orb.IsMaxLevel).ToList();
        return (tier, finished.Count) switch
        {
            (1, _) or (2, 0) => "Tail_01",
            (2, _) => finished.Max(static orb => orb.Spec.order) is >= 1 and < all and var order ? $"Tail_0{order}" : "Tail_19",
            (3, not all) => "Tail_19",
            (3, _) or (4, not all) => "Tail_29",
            _ => "Tail_39",
        };
    }

    /// <summary>Modifiers that add these values for ever.</summary>
    public static Dictionary<eStat, StatModifier> CreateStatModifierDicStat(IReadOnlyDictionary<eStat, double> dicStat,
        eStatLayerOrder order) =>
        dicStat.ToDictionary(static stat => stat.Key, stat => new StatModifier(stat.Value, eStatMode.FLAT, order, -1));

    static bool PilesUp(SpecItem item) =>
        item.main_type == eItemMainType.POINT || item.main_type == eItemMainType.CURRENCY && (eCurrencyType)item.id is eCurrencyType.GOLD
            or eCurrencyType.SMELT_STONE or eCurrencyType.DREAM_GOLD
            or (>= eCurrencyType.COSTUME_SEND_PRESTIGE_1 and <= eCurrencyType.COSTUME_SEND_PRESTIGE_6);
}
