namespace Thornvale.Game.Ui.Summon;

/// <summary>A short full-screen reveal of the best item of a summon, in the colour of its grade.</summary>
public sealed class SummonSpotlight : Component
{
    const float GatherSeconds = .75f, ShowSeconds = 1.3f, CloseSeconds = .15f;
    const string Gather = "Gather", Show = "Show", Close = "Close";

    /// <summary>The minimum rarity for a reveal: of a new item, and of any item.</summary>
    const int MinRarityIfNew = 2, MinRarity = 5;

    /// <summary>By rarity, from 1.</summary>
    static readonly Color[] Lights =
    [
        new(.8f, .8f, .85f, 1), new(.5f, .95f, .4f, 1), new(.35f, .75f, 1, 1),
        new(.75f, .5f, 1, 1), new(1, .82f, .3f, 1), new(1, .42f, .58f, 1),
    ];

    SceneObject goOrb = null!, goFind = null!, goNew = null!;
    Image imgGlow = null!, imgItem = null!, imgGrade = null!;
    Label txtName = null!;

    public static bool IsWorth(SpecItem item, bool isNew) => item.rarity >= (isNew ? MinRarityIfNew : MinRarity);

    /// <summary>Yield these pauses from the calling routine.</summary>
    /// <param name="isSkipped">Polled every frame; true ends the reveal.</param>
    public IEnumerable<Pause> Play(SpecItem item, bool isNew, Func<bool> isSkipped)
    {
        Dress(item, isNew);
        Object.SetActive(true);
        foreach (var (state, seconds) in new[] { (Gather, GatherSeconds), (Show, ShowSeconds), (Close, CloseSeconds) })
        {
            if (isSkipped()) break;

            Enter(state);
            for (double end = Time.RealTotal + seconds; Time.RealTotal < end && !isSkipped();) yield return Pause.RealSeconds(0);
        }
        Object.SetActive(false);
    }

    void Dress(SpecItem item, bool isNew)
    {
        imgGlow.Color = Lights[Math.Clamp(item.rarity, 1, Lights.Length) - 1];
        imgItem.Picture = ResourceManager.GetItemIcon(item.id);
        imgGrade.Picture = ResourceManager.GetGradeResource(item);
        txtName.TextLocalize(item.name_key);
        goNew.SetActive(isNew);
    }

    void Enter(string state)
    {
        goOrb.SetActive(state == Gather);
        goFind.SetActive(state != Gather);
        Get<Animator>()!.Play(state);
        if (state != Close) SoundManager.PlaySFX(state == Gather ? SFX.sfx_monster_card_draw : SFX.sfx_levelup);
    }
}
