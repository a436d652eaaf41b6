/*
 * Shows the upgraded card's level, progress and options, and previews the level that the chosen
 * materials would give. Init stores the popup and the card first; after that the popup calls
 * UpdateView when its selection changes, and the preview is worked out from the popup's TotalExp.
 * PlayPs and PlayOrigin deal with the option lines and their effects, not with the level or the
 * bars.
 */
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.MonsterCards;

/// <summary>The card being upgraded, with a preview of what the chosen materials add.</summary>
public sealed class MonsterCardUpgradeInfoView : Component
{
    const string RaiseState = "Open";
    const float BarSeconds = .3f, MissingOptionAlpha = .45f;

    static readonly Color PreviewColor = Utils.GetColor("FDDF40");

    CellMonsterCard cellCard = null!;
    Label txtTitle = null!, txtLevel = null!, txtCount = null!;
    Slider sliderBack = null!, sliderFront = null!;
    List<Label> listTxtOptionEffect = null!, listTxtOptionEffectAfter = null!;
    List<SceneObject> listPs = null!;
    List<Animator> listAnimator = null!;
    ItemDataMonsterCard _data = null!;
    PopupMonsterCardUpgrade? _parent;

    public void Init(PopupMonsterCardUpgrade parent, ItemDataMonsterCard card)
    {
        (_parent, _data) = (parent, card);
        cellCard.InitCell(card);
        PlayOrigin();
        UpdateView(tween: false);
    }

    public void UpdateView(bool tween)
    {
        txtTitle.TextLocalize(_data.SpecItem.name_key);
        txtLevel.Write(_data.Level);
        txtLevel.Color = Color.White;
        // A tween still running would go on writing over the value set below.
        Tweens.KillOf(sliderBack);
        if (_data.IsMaxLevel())
        {
            sliderFront.Value = 1;
            txtCount.Text = "Gear_Max".Localize();
            return;
        }

        long need = _data.NeedExpForDisplay, sum = _data.CurExpForDisplay + _parent!.TotalExp;
        // With need 100, 30 already earned and materials worth 90, sum is 120: the back bar stops
        // at 1, the front bar shows .3 and the text reads 120/100.
        float share = Math.Min(1, (float)sum / need);
        if (tween) Tweens.Number(sliderBack, sliderBack.Value, share, BarSeconds, static (bar, value) => bar.Value = value).RealTime();
        else sliderBack.Value = share;
        sliderFront.Value = (float)_data.CurExpForDisplay / need;
        txtCount.Text = $"{sum}/{need}";
        if (sum < need) return;

        // Looked up from the total experience the card would have, not as the present level plus
        // one, so the preview can rise by several levels.
        txtLevel.Write(SpecCall.GetMonsterCardLevel(_data.SpecItem.rarity, _data.AccExp + _parent.TotalExp).level);
        txtLevel.Color = PreviewColor;
    }

    public void UpdateOptionText(int idx)
    {
        // Null past the end of the card's options, which selects the faded alpha below.
        var option = _data.Options.ElementAtOrDefault(idx);
        var (line, after) = (listTxtOptionEffect[idx], listTxtOptionEffectAfter[idx]);
        line.ShowOption(_data, idx);
        line.Color = line.Color.WithAlpha(option is null ? MissingOptionAlpha : 1);
        if (option is null) after.TextLocalize(null);
        else after.ShowEffect(option.EffectType, option.Value, "HeroEffect_JustValue_");
    }

    /// <param name="indices">The options that were raised.</param>
    public void PlayPs(IReadOnlyList<int> indices)
    {
        // Hides the effects first, so that only those of the raised options are on afterwards.
        PlayOrigin();
        foreach (int index in indices)
        {
            listPs[index].SetActive(true);
            listAnimator[index].Play(RaiseState);
        }
    }

    public void PlayOrigin()
    {
        for (int i = 0; i < listTxtOptionEffect.Count; i++) UpdateOptionText(i);
        listPs.ShowAll(false);
    }
}
