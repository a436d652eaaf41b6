/*
 * Answers which rows belong to an order and where a step's orders and dialogues begin and end,
 * computing each answer from the rows on every call.
 */
using JetBrains.Annotations;

namespace Thornvale.Game.Battle.Modes;

/// <summary>The rows of one scenario step, sorted by id. Rows of the same order run together.</summary>
public sealed class ScenarioBundle(string stepKey, List<SpecScenario> listSpecScenario)
{
    public string StepKey => stepKey;
    [PublicAPI] public IReadOnlyList<SpecScenario> ListSpecScenario => listSpecScenario;
    public int MinOrder => listSpecScenario.Min(static row => row.order);
    public int MaxOrder => listSpecScenario.Max(static row => row.order);

    IEnumerable<int> DialogueOrders =>
        listSpecScenario.Where(static row => row.main_type == eScenarioMainType.DIALOGUE).Select(static row => row.order);

    public List<SpecScenario> GetScenarioByOrder(int order) => listSpecScenario.FindAll(row => row.order == order);

    /// <summary>
    /// Throws without a dialogue row, as does GetLastDialogue; ShowDialogue calls both only for a
    /// row that is one.
    /// </summary>
    public int GetFirstDialogueOrder() => DialogueOrders.Min();

    public int GetLastDialogue() => DialogueOrders.Max();
}
