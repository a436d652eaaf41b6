/*
 * Gives a drawing bench a steady load of animated figures and short effects. Fill places the
 * figures in a grid and must have added at least one before the first Update, which divides by
 * their number. Update sways them and spawns effects over them in turn, from the pool that Created
 * has supplied with templates. The queue of effects is kept no longer than the list of figures, so
 * the load stays level.
 */
using Thornvale.Engine.Figures;

namespace Thornvale.Bench;

/// <summary>Figures that walk, strike and set off effects, as many as one likes.</summary>
sealed class Crowd : Component
{
    const float Pause = .8f;

    static readonly string[] Kinds = ["hero/rapier", "hero/hammer", "monsters/shrew", "monsters/hedgehog", "monsters/mole", "monsters/sloth"];
    static readonly string[] Effects = ["hit", "slam", "thrust", "cut"];

    readonly List<(Figure Figure, float Phase)> members = [];
    readonly Queue<SceneObject> effects = [];
    float next;
    int turn;

    public void Fill(int count)
    {
        // At least 4, so that the division by rows - 1 below can't be by zero. 300 figures give 17
        // to a row.
        int rows = Math.Max(4, (int)MathF.Sqrt(count));
        for (int i = 0; i < count; i++)
        {
            // With 300 figures x runs from -3.4 to 3.4 in 16 steps, and z from 5 down to about
            // -4.6 for the last, shorter row.
            var member = new SceneObject("member", Object) { Position = new Vector3(-3.4f + 6.8f * (i % rows) / (rows - 1), 0, 5 - 10f * (i / rows) * rows / count) };
            var figure = member.Add<Figure>().Show(Kinds[i % Kinds.Length]);
            figure.Play(i % 3 == 0 ? "Attack" : "Walk", loop: true, speed: .9f + i % 7 * .03f);
            members.Add((figure, i));
        }
    }

    protected override void Update()
    {
        foreach (var (figure, phase) in members)
        {
            float sway = MathF.Sin((float)Time.Total + phase) * .01f;
            figure.Object.Position += new Vector3(sway, 0, 0);
        }
        next -= Time.Delta;
        // A loop, since one frame can owe several effects: with 300 figures one is due every 2.7
        // ms.
        while (next <= 0)
        {
            next += Pause / members.Count;
            var at = members[turn++ % members.Count].Figure.Object.Position;
            var effect = Pools.Of("FX").Spawn(Effects[turn % Effects.Length], Object);
            effect.Position = at + Vector3.UnitY * .8f;
            effects.Enqueue(effect);
            if (effects.Count > members.Count) Pools.Of("FX").Return(effects.Dequeue()); // each lasts as long as the pause
        }
    }

    protected override void Created() => Pools.Of("FX").AddTemplates(Loop.Current.Effects.Make);
}
