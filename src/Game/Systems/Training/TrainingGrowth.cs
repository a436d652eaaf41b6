using Thornvale.Game.Analytics;
using Thornvale.Game.Systems.Missions;
using Thornvale.Game.Systems.Progression;

namespace Thornvale.Game.Systems.Training;

/// <summary>
/// Buys the levels of one press of a training button. A held button buys several in a frame, so unlocks, missions and the save
/// wait for <see cref="Finish"/>.
/// </summary>
public sealed class TrainingGrowth
{
    readonly HeldGain gain = new();
    TrainData? bought;
    long paid;

    /// <returns>False if nothing was bought.</returns>
    public bool Buy(TrainData training)
    {
        long price = training.UpgradeCost;
        if (!gain.Buy(training.TryUpgrade)) return false;

        (bought, paid) = (training, Utils.AddUpToMax(paid, price));
        MissionConditionSystem.ReportMission(eMissionType.TRAINING_ANY, 1);
        return true;
    }

    /// <summary>Call at the end of each press. Does nothing if it bought nothing.</summary>
    public void Finish()
    {
        if (bought is not { } training) return;

        long cost = paid;
        (bought, paid) = (null, 0);
        ContentUnlockSystem.CheckCondition(true);
        MissionConditionSystem.UpdateMission();
        gain.Show();
        LogManager.SOFT_CURRENCY_SPENT((eCurrencyType)training.Spec.material_item_id, cost, "train", "train_level_up");
        PDManager.RequestSave(eUserData.Currency, eUserData.Train);
    }
}
