using JetBrains.Annotations;
using Thornvale.Game.World;

namespace Thornvale.Game.Ui.Battle;

/// <summary>A button that requests the battle's next action. Its owner shows and hides it.</summary>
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

[PublicAPI]
public sealed class WaveNextStageButton : WaveButton;

/// <summary>Bounces if it is shown while already visible.</summary>
[PublicAPI]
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
