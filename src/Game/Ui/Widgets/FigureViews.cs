using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Widgets;

/// <summary>Shows battle figures on screens. They animate on real time, so they move while the game is paused.</summary>
public static class FigureViews
{
    const string MonsterFolder = "monsters/";

    /// <summary>Shows the hero with his current weapon, its costume and his tails.</summary>
    public static void ShowHero(this FigureView view) => view.ShowHero(PDManager.Data.Weapon.CurUsed?.WeaponType ?? eWeaponType.NONE);

    /// <summary>Shows the hero in the costume equipped for this weapon.</summary>
    public static void ShowHero(this FigureView view, eWeaponType weapon)
    {
        view.TryShow(AnimModelSpine.HeroFigureOf(weapon));
        view.Puppet.SetCurHeroCostumeSkin(Utils.GetHeroTailString(), weapon);
    }

    /// <summary>Hides the view, and logs an error, if the monster has no figure.</summary>
    /// <param name="key">The key in the game data, such as "WHITE_OWL".</param>
    public static bool TryShowMonster(this FigureView view, string key)
    {
        string figure = MonsterFolder + (UnitTemplates.OtherDrawingOf(key) ?? key.ToLowerInvariant());
        if (view.TryShow(figure)) return true;
        Log.Error($"content/figures lacks {figure}, the portrait of {key}.");
        return false;
    }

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
