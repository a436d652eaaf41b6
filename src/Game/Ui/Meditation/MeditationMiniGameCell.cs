using Thornvale.Game.Systems.Meditation;

namespace Thornvale.Game.Ui.Meditation;

/// <summary>One place of the meditation board. The cell itself takes the pointer and never moves; only its look is scaled and faded.</summary>
public sealed class MeditationMiniGameCell : Component, IPressed, ICrossed
{
    const float MotionSeconds = .3f, GlowSeconds = .2f, PoppedScale = 2, PitchStep = .2f, FallHeight = 70, FallSeconds = .4f;

    /// <summary>The visual of one object type.</summary>
    public sealed class BlockInfo
    {
        public eMeditationBlockType type;
        public SceneObject goBlock = null!;
        public Image goImage = null!;
    }

    public int idx;
    public bool isZigZagUp, isZigZagDown;

    List<BlockInfo> listBlockInfo = null!;
    Group canvasGroup = null!, _goFxSelected = null!, _goFxLink = null!;
    FadingVeil goDimmed = null!;
    Label txtTitle = null!;
    Spark _goFxPop = null!;

    MeditationMiniGameView? _parentView;

    /// <summary>Null for a cell without a block.</summary>
    public MediationMiniGameBlockData? BindedData { get; private set; }

    public int Idx => idx;

    public Vector2 IdxXY => new(idx % MeditationSystem.MINIGAME_GRID_X_SIZE,
        idx / MeditationSystem.MINIGAME_GRID_X_SIZE + (isZigZagUp ? -.5f : isZigZagDown ? .5f : 0));

    /// <summary>The object id of a coloured block; null for jokers, special blocks and empty cells, which fit any chain.</summary>
    public int? Colour => BindedData is { Spec.type: eMeditationBlockType.NORMAL, Id: not MeditationSystem.JOKER_BLOCK_ID and var id } ? id : null;

    public bool IsDimmed => goDimmed.IsShown;

    SceneObject Look => canvasGroup.Object;
    TweenId Motion => new("MeditationMiniGameCell_", Id);

    public void SetData(MeditationMiniGameView parentView, MediationMiniGameBlockData? bindedData) => (_parentView, BindedData) = (parentView, bindedData);

    public void UpdateView()
    {
        Tweens.Kill(Motion);
        var spec = BindedData?.Spec;
        txtTitle.Text = BindedData?.Id.ToString() ?? "";
        foreach (var block in listBlockInfo) block.goBlock.SetActive(block.type == spec?.type);
        Look.SetActive(spec is not null);
        if (spec is null) return;

        Look.Scale = Vector3.Zero;
        SetScale(1, isTween: true);
        SetSelected(false, null);
        SetDimmed(false);
        var objects = ResourceManager.GetBundle(eSpriteBundle.MEDITAION_MINIGAME_OBJECT);
        string image = spec.image ?? "";
        listBlockInfo.First(block => block.type == spec.type).goImage.Picture =
            (objects.HasSprite(image) ? objects : ResourceManager.GetBundle(eSpriteBundle.ITEM_ICON)).GetSprite(image);
        Fade(canvasGroup, canvasGroup.Alpha, 1, MotionSeconds).Ease(Ease.OutBack).Id(Motion);
        Fall();
    }

    public void SetScale(float scale, bool isTween)
    {
        Tweens.Kill(Motion);
        // Ends a fade-in that a quick press has interrupted.
        if (Look.Scale.X > 0) canvasGroup.Alpha = 1;
        if (isTween) Look.ScaleTo(scale, MotionSeconds).Ease(Ease.OutCirc).Id(Motion);
        else Look.Scale = new Vector3(scale);
    }

    /// <param name="linkedCell">The next cell of the chain, which the link points at.</param>
    public void SetSelected(bool isSelected, MeditationMiniGameCell? linkedCell)
    {
        Tweens.Kill(new TweenId(nameof(SetSelectedFade), Id));
        _goFxSelected.Alpha = 1;
        _goFxSelected.Object.SetActive(isSelected);
        _goFxLink.Object.SetActive(isSelected && linkedCell is not null);
        SoundManager.PlaySFX(SFX.sfx_click);
        if (linkedCell is not null)
        {
            var way = linkedCell.Object.WorldPosition - Object.WorldPosition;
            _goFxLink.Object.Angles = new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)) - 90);
        }
        SetLinkFade(linkedCell is not null);
    }

    public void SetDimmed(bool isActive) => goDimmed.Set(isActive);

    public void SetLinkFade(bool fill) => FadeEffect(_goFxLink, fill, nameof(SetLinkFade));

    public void SetSelectedFade(bool fill) => FadeEffect(_goFxSelected, fill, nameof(SetSelectedFade));

    /// <summary>Pops the block after <paramref name="delay"/> times <paramref name="count"/> seconds; the count also raises the pitch.</summary>
    public async GameTask Bounce(float delay, int count)
    {
        this.RefreshTaskToken();
        if (delay * count > 0 && await Wait.RealSeconds(delay * count, this.GetTaskToken()).OrCancel) return;

        SetScale(PoppedScale, isTween: true);
        Fade(canvasGroup, 1, 0, MotionSeconds).Ease(Ease.OutBack).Id(Motion);
        SetSelectedFade(false);
        SetLinkFade(false);
        if (Object.IsActive) _goFxPop.Play();
        SoundManager.PlaySFX(SFX.sfx_bubble_click, 1 + PitchStep * count);
    }

    /// <summary>Moves the link in front of all cells, so that the neighbour does not cover half of it.</summary>
    internal void RaiseLink()
    {
        _goFxLink.Object.SetParent(Object.Parent!, keepsWorldTransform: false);
        _goFxLink.Object.Rect!.AnchoredPosition = Object.Rect!.AnchoredPosition;
    }

    void IPressed.Press(Touch touch)
    {
        if (BindedData is not null) _parentView?.OnPointerDown(this);
    }

    void ICrossed.Enter(Touch touch)
    {
        if (BindedData is not null) _parentView?.OnPointerEnter(this);
    }

    static Tween Fade(Group group, float from, float to, float seconds) =>
        Tweens.Number(group, from, to, seconds, static (on, alpha) => on.Alpha = Math.Clamp(alpha, 0, 1)).RealTime();

    void FadeEffect(Group effect, bool fill, string name)
    {
        effect.Alpha = fill ? 0 : 1;
        Fade(effect, effect.Alpha, 1 - effect.Alpha, GlowSeconds).Replaces(new TweenId(name, Id));
    }

    void Fall()
    {
        var id = new TweenId(nameof(Fall), Id);
        Tweens.Number(Look.Rect!, FallHeight, 0, FallSeconds, static (rect, y) => rect.AnchoredPosition = new Vector2(0, y)).Ease(Ease.OutBounce).RealTime().Replaces(id);
    }
}
