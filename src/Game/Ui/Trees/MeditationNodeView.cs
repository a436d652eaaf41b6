/*
 * Draws a meditation node and animates its selection marks. SetLock, SetNormal and SetMax all lead
 * to Draw, which reads State itself, while SetIconSelected works independently of it. The fade and
 * the shrink share one tween id, so a new selection change replaces the animation in progress.
 */
using Thornvale.Game.Systems.Trees;

namespace Thornvale.Game.Ui.Trees;

public sealed class MeditationNodeView : TreeNodeView<MeditationTreeNode>
{
    const float FrontAlpha = .6f, FadeSeconds = .5f, ShrinkSeconds = .3f;

    SceneObject goSelectedBack = null!, goNormalRoot = null!, goTrainingBack = null!, goTrainingFront = null!;
    Image goSelectedFront = null!;
    List<Image> listIcon = null!;
    Label txtLevel = null!;

    /// <summary>
    /// Contains this view's Id, so that one node's animation doesn't replace another's.
    /// </summary>
    TweenId Selecting => new("SetIconSelected_", Id);

    public override void SetLock() => Draw();

    public override void SetNormal() => Draw();

    public override void SetMax() => Draw();

    public override void SetIconSelected(bool isSelected)
    {
        // The front mark tells the state: the back one stays active while it shrinks.
        if (isSelected == goSelectedFront.Object.IsActiveSelf) return;

        goSelectedFront.Object.SetActive(isSelected);
        if (!isSelected)
        {
            goSelectedBack.ScaleTo(0, ShrinkSeconds).Ease(Ease.InBack).Replaces(Selecting).OnDone(() => goSelectedBack.SetActive(false));
            return;
        }
        goSelectedBack.SetActive(true);
        // An earlier shrink leaves the scale below 1, so it has to be restored before the mark
        // shows again.
        goSelectedBack.Scale = Vector3.One;
        goSelectedFront.Alpha = 0;
        Tweens.Number(goSelectedFront, 0, FrontAlpha, FadeSeconds, static (mark, alpha) => mark.Alpha = alpha).RealTime().Replaces(Selecting);
    }

    protected override void Enabled()
    {
        // A view enabled again starts unselected. Both marks are reset, because SetIconSelected
        // judges the state by the front one.
        goSelectedBack.SetActive(false);
        goSelectedFront.Object.SetActive(false);
    }

    void Draw()
    {
        var icon = ResourceManager.GetBundle(eSpriteBundle.MEDITATION_TREE_ICON).GetSprite(IconName);
        foreach (var image in listIcon) image.Picture = icon;
        goNormalRoot.SetActive(State == eState.NORMAL);
        // The timer is stored under the id of the next level. The state is tested first, because a
        // node at its highest level has no NextSpec to read.
        bool isTraining = State == eState.NORMAL && PDManager.Data.Periodic.HasData(ePeriodicKey.MEDITATION_TRAINING, Node.NextSpec!.id);
        goTrainingBack.SetActive(isTraining);
        goTrainingFront.SetActive(isTraining);
        txtLevel.Text = State == eState.LOCK ? "" : LevelText;
    }
}
