/*
 * Checks how a figure acts on the objects around it: a trigger's motion calls methods by name on a
 * component beside it, and a child object follows a bone or drives it. Both tests build their
 * objects in the loop of LoopTest and then advance it, because events and bound objects are
 * brought up to date by frames. Model records the calls that reach it.
 */
using Thornvale.Engine.Figures;

namespace Thornvale.Engine.Tests.Figures;

public sealed class ControllerTests : LoopTest
{
    /// <summary>What a unit's model would do with the events of its clips.</summary>
    sealed class Model : Component
    {
        public readonly List<string> Heard = [];
        void OnStartEvent() => Heard.Add("start");
        void OnCompleteEvent() => Heard.Add("end");
        void OnEvent(string name) => Heard.Add(name);
        void ShakeCam(int level) => Heard.Add("shake " + level);
    }

    [Fact]
    public void A_trigger_plays_a_motion_and_its_events_call_methods()
    {
        var thing = New();
        thing.Add<Figure>().Show("monsters/mole");
        var model = thing.Add<Model>();
        var controller = thing.Add<TriggerController>();
        Step();
        // Drops whatever the first frame raised, so that the list compared below holds the
        // attack's events alone.
        model.Heard.Clear();

        controller.SetTrigger("Attack");
        controller.SetTrigger("Fly"); // has no effect
        Play(2);
        Assert.Equal(["start", "fx", "hit", "end"], model.Heard);
        // The text in brackets becomes the int argument, hence "shake 3" at the end of the list.
        // No component has a Vanish method, so that call reports false and adds nothing.
        Assert.True(NamedCalls.TryCall(thing, "ShakeCam(3)"));
        Assert.False(NamedCalls.TryCall(thing, "Vanish"));
        Assert.Equal("shake 3", model.Heard[^1]);
    }

    [Fact]
    public void Objects_follow_bones_or_lead_them()
    {
        var fox = New("fox");
        fox.Position = new Vector3(5, 0, 2);
        var figure = fox.Add<Figure>().Show("hero/rapier");
        var holder = New("holder", fox).Add<FigureBone>();
        holder.Bone = "tip";
        Step();
        Assert.Equal(fox.ToWorld(figure.PointOf("tip")).X, holder.Object.WorldPosition.X, .01f);

        holder.Bone = "head";
        holder.Leads = true;
        // The holder is a child of the fox, so this height of 3 is in the figure's own space, the
        // one PointOf answers in.
        holder.Object.Position = new Vector3(0, 3, 0);
        Step();
        Assert.Equal(3, figure.PointOf("head").Y, .01f);
        holder.Leads = false;
        Assert.True(figure.PointOf("head").Y < 2);
    }
}
