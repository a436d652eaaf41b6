/*
 * Turns the rows of the scenario table into steps and plays them while the timeline is paused.
 * MakeScenario groups the current stage's rows by step key. A timeline then calls
 * PlayTimelineByStepKey, which pauses it and starts DoScenario; that runs the orders one after
 * another through DoOrder and resumes the timeline at the end. The step's token is registered as
 * CTS_SCENARIO, the name under which skipping or stopping the story cancels it.
 */
using Thornvale.Game.Battle.Core;
using Thornvale.Game.Battle.Feedback;
using Thornvale.Game.Ui.Battle;

namespace Thornvale.Game.Battle.Modes;

/// <content>Plays the steps of the scenario table: bubbles, dialogue, titles and sounds.</content>
public abstract partial class ScenarioBattleController
{
    const string NoSound = "None", LinePrefix = "Dialogue_";

    readonly List<ScenarioBundle> listScenarioBundle = [];

    /// <summary>Called with the step key and the order before that order's rows run.</summary>
    public Action<string, int>? OnScenarioOrderStart { get; set; }

    public Action<string, int>? OnScenarioOrderEnd { get; set; }

    /// <summary>Pauses the timeline until the step has run. A key without rows is ignored.</summary>
    public void PlayTimelineByStepKey(string stepKey)
    {
        // Checked before the pause, so that an ignored key leaves the timeline running.
        if (!SpecCall.GetScenarioStepByKey(stepKey).Any()) return;
        TimelineController.PauseTimeline();
        _ = DoScenario(stepKey);
    }

    /// <summary>Runs a step and resumes the timeline. An error ends only its order; a cancellation ends the step without resuming.</summary>
    public async GameTask DoScenario(string stepKey)
    {
        var token = NewToken(CTS_SCENARIO);
        if (listScenarioBundle.Find(bundle => bundle.StepKey == stepKey) is { } step)
        {
            // Numbers missing between the two bounds still run: with rows in orders 1 and 3, order
            // 2 plays nothing but calls both callbacks.
            for (int order = step.MinOrder; order <= step.MaxOrder; order++)
            {
                await Guard.Run($"The step {stepKey}", () => DoOrder(step, order, token));
                // DoOrder returns normally when cancelled, so only this check keeps a cancelled
                // step from going on and resuming the timeline.
                if (token.IsCancellationRequested) return;
            }
        }
        else Log.Error($"The step {stepKey} belongs to another story.");
        // Also reached when the step is not found, or the timeline would stay paused.
        TimelineController.ResumeTimeline();
    }

    void MakeScenario()
    {
        // The list holds one stage's steps only; DoScenario cannot find those of another.
        listScenarioBundle.Clear();
        foreach (var rows in SpecCall.GetScenario(StageData!.SpecStage!.stage_order).GroupBy(static row => row.step_key))
            listScenarioBundle.Add(new ScenarioBundle(rows.Key!, [.. rows.OrderBy(static row => row.id)]));
    }

    /// <summary>
    /// Rows start in id order. Only a dialogue holds back the rows after it; bubbles and titles are
    /// started without waiting. A cancellation during a dialogue skips the remaining rows and
    /// OnScenarioOrderEnd.
    /// </summary>
    async GameTask DoOrder(ScenarioBundle step, int order, CancellationToken token)
    {
        OnScenarioOrderStart?.Invoke(step.StepKey, order);
        foreach (var row in step.GetScenarioByOrder(order))
        {
            if (row.sfx is { } sound and not NoSound) SoundManager.PlaySFX(sound);
            if (row.bgm is { } music and not NoSound) SoundManager.PlayBGM(music);
            switch (row.main_type)
            {
                case eScenarioMainType.SPEECH_BUBBLE:
                    ShowBubbles(row);
                    break;
                case eScenarioMainType.DIALOGUE:
                    var box = ShowDialogue(step, row);
                    if (await Wait.Until(() => box.IsDone, token).OrCancel) return;
                    break;
                case eScenarioMainType.SCENARIO_TITLE:
                    InGameUI.ScenarioTitle!.Show(row.action_key!, SubTypeAs<ScenarioTitleUI.ePositionType>(row), row.action_value * .001f);
                    break;
            }
        }
        OnScenarioOrderEnd?.Invoke(step.StepKey, order);
    }

    static void ShowBubbles(SpecScenario row)
    {
        var kind = SubTypeAs<eSpeechBubbleType>(row);
        // An emoticon's key is passed on as it is; any other key is looked up as a text with the
        // prefix.
        string text = kind == eSpeechBubbleType.EMOTICON ? row.action_key! : (LinePrefix + row.action_key).Localize();
        var speakers = ActorReference.GetReference(row.action_actor);
        // Without a registered Ken actor, the battle hero speaks his lines. Other roles without an
        // actor show no bubble.
        if (speakers.Count == 0 && row.action_actor == eScenarioActor.KEN) Show(hero.DialogueAnchor);
        foreach (var speaker in speakers) Show(speaker.Get<ActorBase>()!.TrDialogueAnchor);

        void Show(SceneObject? anchor) =>
            FXSpeechBubble.Say(text, row.action_value / 1000f, kind, eSpeechBubbleSpeakerType.NORMAL, anchor, eSpeechBubbleOrderLevel.ONE);
    }

    static DialogueUI ShowDialogue(ScenarioBundle step, SpecScenario row)
    {
        // The position among the step's dialogue orders decides the flow: with dialogues in orders
        // 2, 3 and 5, they get START, ING and END. A single dialogue order is both first and last
        // and gets START_AND_END.
        var flow = (row.order == step.GetFirstDialogueOrder(), row.order == step.GetLastDialogue()) switch
        {
            (true, true) => DialogueUI.eFlowType.START_AND_END,
            (true, false) => DialogueUI.eFlowType.START,
            (false, true) => DialogueUI.eFlowType.END,
            _ => DialogueUI.eFlowType.ING,
        };
        var side = row.sub_type == eScenarioSubType.LEFT ? DialogueUI.eDir.LEFT : DialogueUI.eDir.RIGHT;
        return InGameUI.Dialogue!.Show(
            row.action_actor, $"ActorName_{row.action_actor}".Localize(), (LinePrefix + row.action_key).Localize(), flow, side, row.action_subkey ?? "");
    }

    /// <summary>Matches by name; the numbers differ.</summary>
    static T SubTypeAs<T>(SpecScenario row) where T : struct, Enum => Enum.Parse<T>(row.sub_type.ToEnumString());
}
