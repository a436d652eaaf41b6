namespace Thornvale.Game.Tutorial;

/// <summary>Pan's figure and speech balloon on a page of <see cref="PopupTutorialGuide"/>.</summary>
public sealed class PopupTutorialGuidePanAnim : Component
{
    const string Idle = "Idle_UI", Open = "Open_Long";

    FigureView spine = null!;
    Animator balloonAnim = null!;

    public void InitSpine()
    {
        spine.Motion = Idle;
        balloonAnim.Fire(Open);
    }

    protected override void Start() => InitSpine();
}
