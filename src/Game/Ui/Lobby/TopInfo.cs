/*
 * Fills the top bar on activation and then keeps it current in two ways: name and costume follow
 * subscribed events, while level and exp are compared with the player data in each LateUpdate. The
 * level last written to the label is kept in shownLevel, and a difference from the data is what
 * triggers the level-up effect.
 */
using Thornvale.Game.Ui.Widgets;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Lobby;

/// <summary>The top bar: portrait, name, level, power and currencies.</summary>
public sealed class TopInfo : Component
{
    const string LevelText = "TopInfo_Level";
    const float ExpTime = .15f, Bounce = 1.2f;

    SmoothDamp expGlide;
    int shownLevel;

    // Set by the template.
    Label txtNickName = null!;
    Label? txtLevel = null;
    Image? imgExp = null;
    FigureView spine = null!;
    List<CurrencyCellView> listCurrencyView = null!;
    Rect trHeroProfile = null!;

    public IReadOnlyList<CurrencyCellView> ListCurrencyView => listCurrencyView;
    public Rect TrHeroProfile => trHeroProfile;

    /// <summary>
    /// The cast comes before the division, so 30 exp of 120 gives .25. Without level data, or when
    /// the needed exp is 0, the bar counts as full.
    /// </summary>
    static float ExpShare => PDManager.Data.Level is { CurrLevelData.exp: > 0 and var needed } level ? (float)level.Exp / needed : 1;

    public void SetCurrencyView(IReadOnlyList<eCurrencyType> types)
    {
        // There must be at least as many cells as types; surplus cells keep the currency they had.
        for (int i = 0; i < types.Count; i++) listCurrencyView[i].ChangeTargetCurrency(types[i]);
    }

    public void UpdateCostume() => spine.ShowHero();

    public void UpdateNickName() => txtNickName.Text = PDManager.Data.Profile.GetUserNickName();

    public void OnClcikProfile() => PopupManager.Show(ePopupType.PROFILE);

    // Runs repeatedly: the bar is hidden during every boss entrance.
    protected override void Enabled() => Init();

    public void Init()
    {
        Subscribe(PDManager.Data.Profile.OnNickNameChanged, UpdateNickName);
        Subscribe(InGameManager.Hero?.Anim?.OnSpineChanged, UpdateCostume);
        UpdateNickName();
        UpdateCostume();
        // Set directly, so the bar does not glide from an outdated share when it reappears.
        imgExp?.Share = ExpShare;
        UpdateLevel();
    }

    protected override void LateUpdate()
    {
        // The dream has no player level.
        if (imgExp is null || txtLevel is null) return;
        if (PDManager.Data.Level.Level != shownLevel)
        {
            UpdateLevel();
            // After a level-up the bar fills from empty. Gliding from .9 to .1 would make it run
            // backwards.
            imgExp.Share = 0;
            Utils.TweenBounceObject(txtLevel.Object, Bounce);
        }
        imgExp.Share = expGlide.Next(imgExp.Share, ExpShare, ExpTime, Time.RealDelta);
    }

    void UpdateLevel()
    {
        shownLevel = PDManager.Data.Level.Level;
        txtLevel.TextLocalize(LevelText, shownLevel);
    }
}
