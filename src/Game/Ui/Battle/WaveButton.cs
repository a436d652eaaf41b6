using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Battle;

/// <summary>A button that lets the battle go on, for bars that show and hide it themselves.</summary>
public abstract class WaveButton : Component
{
    public virtual void Show() => Object.SetActive(true);

    public void Hide() => Object.SetActive(false);

    public void OnButtonClicked()
    {
        Hide();
        InGameManager.Battle?.DoNextBattleAction();
    }
}

public sealed class WaveNextStageButton : WaveButton;

/// <summary>Shown once more, it hops to be noticed.</summary>
public sealed class WaveBossSummonButton : WaveButton
{
    const float Bounce = 1.25f;

    public override void Show()
    {
        if (Object.IsActiveSelf) ShowAnim();
        base.Show();
    }

    public void ShowAnim()
    {
        Object.Scale = Vector3.Zero;
        Utils.TweenBounceObject(Object, Bounce);
    }
}
