using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.FoxOrbs;

/// <summary>Celebrates a new orb.</summary>
public sealed class FoxOrbRewardView : SubPanel
{
    Image imgOrb = null!;
    Label txtTitle = null!, txtStatName = null!, txtStatValue = null!, txtMaxLevelBefore = null!, txtMaxLevelAfter = null!;

    public void Show(FoxOrbData orb)
    {
        Open();
        SoundManager.PlaySFX(SFX.sfx_reward);
        imgOrb.Picture = orb.Icon();
        txtTitle.TextLocalize(orb.Spec.name_key);
        orb.Describe(orb.GetEffectValue(), txtStatName, txtStatValue);
        var before = PDManager.Data.FoxOrb.GetDataByOrder(orb.Spec.order).Find(other => other.Spec.tier == orb.Spec.tier - 1);
        txtMaxLevelBefore.Write(before?.Spec.max_level ?? 0);
        txtMaxLevelAfter.Write(orb.Spec.max_level);
    }
}

/// <summary>Celebrates a new tier: the hero shows the tails that he has now.</summary>
public sealed class FoxEvolveRewardView : SubPanel
{
    List<SceneObject> listGoTier = null!;
    Label txtStat = null!;
    FigureView spine = null!;

    public void Show(FoxOrbData orb)
    {
        Open();
        SoundManager.PlaySFX(SFX.sfx_tier_up);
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
