using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.FoxOrbs;

/// <summary>A reward panel that fades out over a whole second.</summary>
public abstract class FoxRewardPanel : SubPanel
{
    protected FoxRewardPanel() => CloseSeconds = 1;

    protected void Open(SFX sound)
    {
        Open();
        SoundManager.PlaySFX(sound);
    }
}

/// <summary>Presents a newly won orb.</summary>
public sealed class FoxOrbRewardView : FoxRewardPanel
{
    Image imgOrb = null!;
    Label txtTitle = null!, txtStatName = null!, txtStatValue = null!, txtMaxLevelBefore = null!, txtMaxLevelAfter = null!;

    public void Show(FoxOrbData orb)
    {
        Open(SFX.sfx_reward);
        imgOrb.Picture = orb.Icon();
        txtTitle.TextLocalize(orb.Spec.name_key);
        orb.Describe(orb.GetEffectValue(), txtStatName, txtStatValue);
        var before = PDManager.Data.FoxOrb.GetDataByOrder(orb.Spec.order).Find(other => other.Spec.tier == orb.Spec.tier - 1);
        txtMaxLevelBefore.Write(before?.Spec.max_level ?? 0);
        txtMaxLevelAfter.Write(orb.Spec.max_level);
    }
}

/// <summary>Presents a new tier, with the hero figure showing its new tails.</summary>
public sealed class FoxEvolveRewardView : FoxRewardPanel
{
    List<SceneObject> listGoTier = null!;
    Label txtStat = null!;
    FigureView spine = null!;

    public void Show(FoxOrbData orb)
    {
        Open(SFX.sfx_tier_up);
        // The first mark stands for the first tier; there is no tier 0.
        listGoTier.ShowOnly(orb.Spec.tier - 1);
        string key = orb.Spec.effect_key!;
        txtStat.Text = orb.RaisesStat()
            ? $"ShowValue_{key}".Localize(Stat.GetValueForDisplay(Enum.Parse<eStat>(key), orb.GetEffectValue()))
            : Enum.Parse<eHeroEffect>(key).Describe(orb.GetEffectValue());
        UpdateCostume();
    }

    public void UpdateCostume() => spine.ShowHero();
}
