/*
 * Runs one line of a scenario conversation at a time: Show places the actors, picks the box and
 * starts the typing, and Update reveals the letters. A click goes to CompleteDesc while the text
 * is being typed and to EndProcess afterwards, which sets IsDone for the caller to read. The flow
 * type decides whether a line opens the box afresh and whether its end closes it, so the lines
 * between leave the box and actors in place.
 */
namespace Thornvale.Game.Ui.Battle;

/// <summary>The scenario dialogue box. A click completes the line that is being typed; the next one ends it.</summary>
public sealed class DialogueUI : GameObjectSingleton<DialogueUI>
{
    /// <summary>A line's position in its conversation.</summary>
    public enum eFlowType { START = 0, ING = 1, END = 2, START_AND_END = 3 }

    public enum eDir { NONE = 0, LEFT = 1, RIGHT = 2 }

    sealed class TextBox
    {
        public SceneObject goRoot = null!, goNameLeft = null!, goNameRight = null!;
        public Label txtNameLeft = null!, txtNameRight = null!, txtDesc = null!;
    }

    /// <summary>In game time.</summary>
    const float SecondsPerLetter = .02f;

    bool _isTypingDesc;
    eFlowType _flowType;
    /// <summary>
    /// The text label of the box in use. ShowBox sets it, so it has to run before ShowDesc.
    /// </summary>
    Label? line;
    float typedFor;

    // Set by the template.
    DialogueActor goActorLeftRoot = null!, goActorRightRoot = null!;
    TextBox goHeroBox = null!, goEnemyBox = null!;
    SceneObject goArrow = null!;

    /// <summary>True once the player has ended the line.</summary>
    public bool IsDone { get; private set; }

    /// <param name="animKey">The speaker's animations, separated by "/"; the last one loops.</param>
    public DialogueUI Show(eScenarioActor actor, string name, string text, eFlowType flow, eDir dir, string animKey)
    {
        (IsDone, _flowType) = (false, flow);
        if (flow is eFlowType.START or eFlowType.START_AND_END) StartProcess();
        ShowSpine(actor, dir, animKey);
        ShowBox(actor == eScenarioActor.ARGER ? goEnemyBox : goHeroBox, name, dir);
        ShowDesc(text);
        return this;
    }

    public void OnClickPanel()
    {
        if (_isTypingDesc) CompleteDesc();
        else EndProcess();
    }

    public void CompleteDesc()
    {
        // Larger than any text, so the whole line shows whatever its length.
        line?.VisibleCount = int.MaxValue;
        goArrow.SetActive(true);
        _isTypingDesc = false;
    }

    public void EndProcess()
    {
        IsDone = true;
        // After a START or ING line the box stays open for the next Show.
        if (_flowType is eFlowType.END or eFlowType.START_AND_END) Object.SetActive(false);
    }

    protected override void Update()
    {
        if (!_isTypingDesc || line is null) return;
        typedFor += Time.Delta;
        // The first letter shows at once: after .05 seconds, 1 + 2 = 3 letters are due. A slow
        // frame may reveal several letters with one sound.
        int due = 1 + (int)(typedFor / SecondsPerLetter);
        if (due == line.VisibleCount) return;

        line.VisibleCount = due;
        SoundManager.PlaySFX(SFX.sfx_dialogue_text);
        // Typing ends one step after the last letter: a line of 5 letters completes when the sixth
        // is due, after about .1 seconds.
        if (due > line.Count) CompleteDesc();
    }

    void StartProcess()
    {
        // Clears the figures of the last conversation. Speak activates an actor again but Listen
        // doesn't, so a side stays hidden until it first speaks.
        goActorLeftRoot.Object.SetActive(false);
        goActorRightRoot.Object.SetActive(false);
        Object.SetActive(true);
    }

    void ShowSpine(eScenarioActor actor, eDir dir, string animKey)
    {
        var (speaker, listener) = dir == eDir.LEFT ? (goActorLeftRoot, goActorRightRoot) : (goActorRightRoot, goActorLeftRoot);
        // A line without a side is narration: both figures leave, and ShowBox hides both name
        // plates.
        if (dir == eDir.NONE)
        {
            speaker.Leave();
            listener.Leave();
            return;
        }
        speaker.Speak(actor, animKey);
        listener.Listen();
    }

    void ShowBox(TextBox box, string name, eDir dir)
    {
        goHeroBox.goRoot.SetActive(box == goHeroBox);
        goEnemyBox.goRoot.SetActive(box == goEnemyBox);
        box.goNameLeft.SetActive(dir == eDir.LEFT);
        box.goNameRight.SetActive(dir == eDir.RIGHT);
        box.txtNameLeft.Text = box.txtNameRight.Text = name;
        line = box.txtDesc;
    }

    void ShowDesc(string text)
    {
        (line!.Text, line.VisibleCount, typedFor, _isTypingDesc) = (text, 1, 0, true);
        goArrow.SetActive(false);
        SoundManager.PlaySFX(SFX.sfx_dialogue_popup);
        // An empty line has nothing to type, so it completes at once and the next click ends it.
        if (text.Length == 0) CompleteDesc();
    }
}
