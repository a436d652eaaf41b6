/*
 * Shows a health bar for each dream boss, their shared portrait and name, and the fight's timer.
 * Init opens the bar and binds the units, SetThumbnail sets the portrait and clears the death
 * marks, and each bar's death event sets its mark.
 */
using Thornvale.Game.Battle.Bosses;
using Thornvale.Game.Battle.Units;
using Thornvale.Game.Ui.Battle;
using Thornvale.Game.Ui.Widgets;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Dream;

/// <summary>The health of up to four dream bosses, and the time that is left to beat them.</summary>
public sealed class DreamBossProgressBar : Component
{
    Group trBar = null!;
    SceneObject trOpenPos = null!, trClosePos = null!;
    CoolTimeView coolTimeView = null!;
    Label txtBossName = null!;
    List<HPBar> listHpBar = null!;
    List<Image> listThumbnail = null!;
    List<SceneObject> listGoDeathRoot = null!;

    public SceneObject TrBar => trBar.Object;

    /// <summary>
    /// Created at first use and then kept, because it needs the three scene fields to be filled.
    /// </summary>
    BarSlide Slide => field ??= new BarSlide(trBar, trOpenPos, trClosePos);

    public void Init(IReadOnlyList<UnitBase> units)
    {
        MoveToOpenPos();
        for (int i = 0; i < listHpBar.Count; i++)
        {
            // Bars without a unit are hidden: two units leave the first two bars active.
            listHpBar[i].Object.SetActive(i < units.Count);
            if (i >= units.Count) continue;
            listHpBar[i].Init(units[i]);
            listHpBar[i].OnBossDeath.Add(SetBossDeath);
            listHpBar[i].UpdateHpBar();
        }
        coolTimeView.InitData(InGameManager.Battle?.StageData?.GetTimer());
    }

    /// <summary>Also removes the death marks of the last fight.</summary>
    public void SetThumbnail(eBossThumbnailType type)
    {
        // Only the sprite name swaps the prefix, so DREAM_A would load UI_Guardian_A; the name key
        // below keeps the string unchanged.
        var portrait = ResourceManager.GetSprite(type.ToEnumString().Replace("DREAM_", "UI_Guardian_"));
        foreach (var thumbnail in listThumbnail) thumbnail.Picture = portrait;
        txtBossName.TextLocalize($"BossName_BOSS_{type.ToEnumString()}");
        listGoDeathRoot.ShowAll(false);
    }

    /// <summary>
    /// The bar's index selects its mark, so both lists must have the same order; a bar from outside
    /// the list gives -1 and throws.
    /// </summary>
    public void SetBossDeath(HPBar bar) => listGoDeathRoot[listHpBar.IndexOf(bar)].SetActive(true);

    public void MoveToOpenPos() => Slide.Open();

    /// <inheritdoc cref="BarSlide.Close"/>
    public void MoveToClosePos(bool tween) => Slide.Close(tween);
}
