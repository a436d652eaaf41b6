/*
 * Checks routines started on a component, with Walk counting in steps each time it is resumed.
 * StartRoutine runs up to the first pause before it returns, and deactivating the object ends the
 * routine for good.
 */
namespace Thornvale.Engine.Tests.Timing;

public sealed class RoutineTests : LoopTest
{
    sealed class Host : Component;

    int steps;

    IEnumerator<Pause> Walk(Pause pause)
    {
        while (true)
        {
            steps++;
            yield return pause;
        }
    }

    [Fact]
    public void The_first_step_runs_inside_the_call_and_a_name_is_held_once()
    {
        var host = New().Add<Host>();
        host.StartRoutine(Walk(Pause.Frame), "walk");
        Assert.Equal(1, steps);
        host.StartRoutine(Walk(Pause.Frame), "walk");
        Assert.Equal(2, steps);
        // Adds one step, not two: the second start under the same name ended the first routine.
        Step();
        Assert.Equal(3, steps);
    }

    [Fact]
    public void Ends_with_its_object_and_does_not_start_on_an_inactive_one()
    {
        var host = New().Add<Host>();
        var routine = host.StartRoutine(Walk(Pause.Seconds(.1)));
        host.Object.SetActive(false);
        Assert.True(routine!.IsDone);
        // An inactive object gives null and Walk does not even take its first step, so the count
        // stays at 1.
        Assert.Null(host.StartRoutine(Walk(Pause.Frame)));
        host.Object.SetActive(true);
        Play(1);
        Assert.Equal(1, steps);
    }
}
