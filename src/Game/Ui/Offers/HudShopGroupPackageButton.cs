/*
 * Shows one HUD button when enough costume deals run, with their number and a strip of moving
 * pictures. The tick calls UpdateState even while the button is hidden, which switches the object
 * on or off. Switching it on leads to Enabled, which starts Rolling; pictures of deals that do not
 * run are turned off and passed over by the strip.
 */
namespace Thornvale.Game.Ui.Offers;

/// <summary>Replaces the costume deal buttons while several deals run, and scrolls their pictures through a strip.</summary>
public sealed class HudShopGroupPackageButton : Component
{
    public enum eShopGroupPackageType { Costume = 0 }

    public sealed class HudShopGroup
    {
        /// <summary>Tells whether the deal runs.</summary>
        public HudShopPackageButton button = null!;

        public Rect rollingObj = null!;
    }

    List<HudShopGroup> listGruop = null!;
    Rect content = null!;
    Label txtCount = null!;

    public eShopGroupPackageType packageType { get; set; }

    /// <summary>The number of running deals from which it shows.</summary>
    public int activeOffCount { get; set; } = 3;

    public float rollingDurtaion { get; set; } = 2;

    public bool GetCondition() => packageType == eShopGroupPackageType.Costume && CountDeals() >= activeOffCount;

    public void UpdateState()
    {
        Object.SetActive(GetCondition());
        if (!Object.IsActiveSelf) return;
        UpdateCount();
        UdpateRollingObjectActive();
    }

    public void UpdateCount() => txtCount.Write(CountDeals());

    public void UdpateRollingObjectActive()
    {
        foreach (var entry in listGruop) entry.rollingObj.Object.SetActive(entry.button.HasPeriod);
    }

    public void OnClickButton()
    {
        if (packageType == eShopGroupPackageType.Costume) PopupManager.Show(ePopupType.PRODUCT_PROPOSAL_COSTUME_ALL);
    }

    // The tick outlives hiding, so that the button can show itself again.
    protected override void Created() => TimeManager.OnTick.Add(UpdateState);

    protected override void Enabled()
    {
        StartRoutine(Rolling(), nameof(Rolling));
        UpdateState();
    }

    /// <summary>
    /// The tween is separate from the routine, so it has to be stopped by itself.
    /// </summary>
    protected override void Disabled() => Tweens.KillOf(content);

    protected override void Destroyed() => TimeManager.OnTick.Remove(UpdateState);

    int CountDeals()
    {
        int count = 0;
        foreach (var entry in listGruop)
            if (entry.button.HasPeriod) count++;
        return count;
    }

    IEnumerator<Pause> Rolling()
    {
        // The first picture's width is the step for all, so the pictures need equal widths and the
        // list must not be empty.
        float width = listGruop[0].rollingObj.Width;
        while (true)
        {
            // There is no pause between moving the front picture to the end and this return to 0,
            // so the strip does not visibly jump.
            Move(content, 0);
            Tweens.Number(content, 0, -width, rollingDurtaion, Move).Ease(Ease.Linear).RealTime();
            yield return Pause.RealSeconds(rollingDurtaion);

            Tweens.KillOf(content);
            var strip = content.Object.Children;
            // Finds the front picture that is on. With A off and B and C on, B is moved and the
            // order becomes A, C, B. The bound stops the search at the last child if none is on.
            int first = 0;
            while (first < strip.Count - 1 && !strip[first].IsActive) first++;
            strip[first].SetLast();
        }
    }

    /// <summary>
    /// Changes X only and keeps Y.
    /// </summary>
    static void Move(Rect strip, float x) => strip.AnchoredPosition = strip.AnchoredPosition with { X = x };
}
