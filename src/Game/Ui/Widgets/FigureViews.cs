using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Widgets;

/// <summary>Puts those who fight on a screen. There they move on while the battle's time stands still.</summary>
public static class FigureViews
{
    const string MonsterFolder = "monsters/";

    /// <summary>With the weapon in his hands, its costume and the tails that he has earned.</summary>
    public static void ShowHero(this FigureView view) => view.ShowHero(PDManager.Data.Weapon.CurUsed?.WeaponType ?? eWeaponType.NONE);

    /// <summary>In the costume that he wears with this weapon.</summary>
    public static void ShowHero(this FigureView view, eWeaponType weapon)
    {
        view.TryShow(AnimModelSpine.HeroFigureOf(weapon));
        view.Puppet.SetCurHeroCostumeSkin(Utils.GetHeroTailString(), weapon);
    }

    /// <inheritdoc cref="TryShow"/>
    /// <param name="key">As the data call him: "WHITE_OWL".</param>
    public static bool TryShowMonster(this FigureView view, string key) =>
        view.TryShow(MonsterFolder + (UnitTemplates.OtherDrawingOf(key) ?? key.ToLowerInvariant()));

    /// <summary>Hides the view if there is no such figure.</summary>
    public static bool TryShow(this FigureView view, string figure)
    {
        bool isDrawn = Loop.Current.Figures.Has(figure);
        if (isDrawn) view.Figure = figure;
        (view.Puppet.UsesRealTime, view.Puppet.HasShadow) = (true, false);
        view.Object.SetActive(isDrawn);
        return isDrawn;
    }
}
