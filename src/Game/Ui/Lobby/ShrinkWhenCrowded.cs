using Thornvale.Game.Ui.Widgets;

namespace Thornvale.Game.Ui.Lobby;

/// <summary>Shrinks columns of side buttons while there are many, to leave room for the fight. Their captions keep their size.</summary>
public sealed class ShrinkWhenCrowded : Component
{
    const int MostAtFullSize = 5;
    const float Shrunk = .8f, GlideTime = .15f;

    /// <summary>PERF: counted every second, so the list is reused.</summary>
    readonly List<UCButton> buttons = [];

    List<SceneObject> listColumn = null!;

    float size = 1, goal = 1;
    SmoothDamp glide;

    protected override void Enabled()
    {
        Subscribe(TimeManager.OnTick, Count);
        Count();
        SetSize(goal);
    }

    protected override void Update()
    {
        if (size != goal) SetSize(MathF.Abs(goal - size) < .001f ? goal : glide.Next(size, goal, GlideTime, Time.RealDelta));
    }

    void Count()
    {
        int count = 0;
        foreach (var column in listColumn)
        {
            buttons.Clear();
            column.GetAllBelow(buttons);
            count += buttons.Count;
        }
        goal = count > MostAtFullSize ? Shrunk : 1;
    }

    void SetSize(float next)
    {
        size = next;
        foreach (var column in listColumn)
        {
            column.Scale = new Vector3(size);
            foreach (var caption in column.GetAllBelow<Label>(includeInactive: true)) caption.Object.Scale = new Vector3(1 / size);
        }
    }
}
