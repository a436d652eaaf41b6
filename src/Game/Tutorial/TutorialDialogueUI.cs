using Thornvale.Game.Battle.Units;
using Thornvale.Game.Ui.Widgets;
using Thornvale.Game.World;

namespace Thornvale.Game.Tutorial;

/// <summary>The box in which Pan or Ken says a line. The line types itself out and cannot be skipped before it is complete.</summary>
public sealed class TutorialDialogueUI : Component
{
    public enum eSpeaker { PAN = 0, KEN = 1 }

    public enum ePosType { UP = 0, MIDDLE = 1, DOWN = 2 }

    public enum ePanelType { NONTOUCH = 0, TOUCH = 1 }

    const float LetterSeconds = .01f;

    /// <summary>The gap to a highlighted control, and how far the speaker reaches above the box.</summary>
    const float Clearance = 24, SpeakerOverhang = 50;

    SceneObject goToucePanel = null!, goArrow = null!, goActorPan = null!, goActorKen = null!, goHeroNameLeft = null!, goHeroNameRight = null!;

    /// <summary>Takes taps on the box itself, where a large lifted element may lie above the touch panel.</summary>
    SceneObject goTouchBox = null!;

    Rect rtBox = null!, rtText = null!;
    Label txtDesc = null!, txtNameLeft = null!, txtNameRight = null!;

    public bool IsDone { get; private set; } = true;
    public bool IsTyping { get; private set; }

    public bool HasTouchPanel => goToucePanel.IsActive;

    /// <summary>The line is complete and a tap ends its step.</summary>
    public bool TakesTap => goArrow.IsActive;

    /// <summary>In view units.</summary>
    public Area Box => rtBox.InWorld;

    /// <param name="strDesc">Already localised.</param>
    public TutorialDialogueUI Show(bool isTouchPanelOn, ePosType posType, string strDesc, eSpeaker speakerType)
    {
        IsDone = false;
        Object.SetActive(true);
        float height = Object.Rect!.Size.Y;
        rtBox.AnchoredPosition = new Vector2(0, posType switch { ePosType.DOWN => 50, ePosType.MIDDLE => height * .5f - 100, _ => height - 500 });
        goToucePanel.SetActive(isTouchPanelOn);
        goTouchBox.SetActive(isTouchPanelOn);
        ShowSpeaker(speakerType == eSpeaker.PAN);
        txtDesc.Text = strDesc;
        _ = Type();
        return this;
    }

    public void Hide()
    {
        IsDone = true;
        Object.SetActive(false);
    }

    /// <summary>Moves the box up or down by the shortest way that uncovers an area, if there is room for that.</summary>
    public void KeepClearOf(Area area)
    {
        if (IsDone) return;

        float down = area.Min.Y - Clearance - SpeakerOverhang - Box.Max.Y, up = area.Max.Y + Clearance - Box.Min.Y;
        if (down >= 0 || up <= 0) return;

        bool fitsBelow = Box.Min.Y + down >= 0, fitsAbove = Box.Max.Y + SpeakerOverhang + up <= Rendering.ViewSize.Y;
        if (fitsBelow || fitsAbove) rtBox.AnchoredPosition += new Vector2(0, fitsBelow && (!fitsAbove || -down < up) ? down : up);
    }

    public void OnClickPanel()
    {
        if (!IsTyping) _ = TutorialManager.PlayNextStep();
    }

    protected override void Disabled()
    {
        IsTyping = false;
        this.CancelAllTokensFor();
    }

    void ShowSpeaker(bool isPan)
    {
        goActorPan.SetActive(isPan);
        goHeroNameLeft.SetActive(isPan);
        goActorKen.SetActive(!isPan);
        goHeroNameRight.SetActive(!isPan);
        (isPan ? txtNameLeft : txtNameRight).Text = (isPan ? "ActorName_PAN" : "ActorName_KEN").Localize();

        // The text takes the side that the speaker leaves free.
        rtText.AnchoredPosition = rtText.AnchoredPosition with { X = MathF.Abs(rtText.AnchoredPosition.X) * (isPan ? 1 : -1) };
        if (!isPan) goActorKen.Get<HeroFigure>()!.Show(InGameManager.Hero?.Module<HeroWeaponModule>()?.CurSelected?.BindedItem.WeaponType ?? eWeaponType.RAPIER);
    }

    async GameTask Type()
    {
        this.RefreshTaskToken();
        var token = this.GetTaskToken();
        goArrow.SetActive(false);
        IsTyping = true;
        SoundManager.PlaySFX(SFX.sfx_dialogue_popup);
        for (int shown = 1; shown <= txtDesc.Count; shown++)
        {
            txtDesc.VisibleCount = shown;
            await Wait.RealSeconds(LetterSeconds, token);
            SoundManager.PlaySFX(SFX.sfx_dialogue_text);
        }
        IsTyping = false;
        goArrow.SetActive(goToucePanel.IsActiveSelf);
    }
}
