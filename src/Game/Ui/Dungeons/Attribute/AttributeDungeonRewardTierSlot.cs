/*
 * Draws one reward tier with its number, stone count and fragment count. InitCell stores the row
 * before UpdateView reads it, and sets the background and highlight on the way.
 */
using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Dungeons;

/// <summary>A row of the reward tier table.</summary>
public sealed class AttributeDungeonRewardTierSlot : Component
{
    List<SceneObject> listBg = null!;
    SceneObject goSelect = null!;
    Label txtTier = null!, txtStone = null!, txtFragment = null!;

    SpecDungeonAttribute? _binededData;

    public void InitCell(SpecDungeonAttribute spec, int idx, bool selected)
    {
        _binededData = spec;
        SetBG(idx);
        SetSelected(selected);
        UpdateView();
    }

    /// <summary>
    /// Alternates two backgrounds: row 4 shows entry 0, row 5 entry 1.
    /// </summary>
    public void SetBG(int idx) => listBg.ShowOnly(idx % 2);

    public void SetSelected(bool active) => goSelect.SetActive(active);

    public void UpdateView()
    {
        txtTier.Write(_binededData!.id);
        txtStone.Text = Utils.GetThousandCommaText(_binededData.reward_count);
        txtFragment.Text = Utils.GetThousandCommaText(_binededData.fragment_count);
    }
}
