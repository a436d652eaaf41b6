using Thornvale.Game.Battle.Units;
using Thornvale.Game.World;

namespace Thornvale.Game.Battle.Skills.Gatling;

/// <summary>Calls down lasers, two at a time, each of which hits a line on the ground.</summary>
public sealed class SkillGatlingSpecial11() : WeaponSkill(SkillFamily.Special)
{
    const string Call = "Skill_Dialogue_Gatling_Special_1";
    const float Interval = .5f, Spread = 10;

    protected override async GameTask Run(Lifetime use)
    {
        Announce(Call);
        CameraManager.VibrateCamera(eCameraVibrate.NORMAL);
        Perform(eAnimKey.Idle, isLoop: true);
        using var targets = FindAtRandom(Anywhere);
        for (int i = 0; i < parameter.TargetCount; i++)
        {
            // The last target found is not aimed at; its laser lands at a random point.
            Burn(i < targets.Count - 1 ? targets[i].Position : unit.Position + AnyWay(Spread));
            if (i % 2 == 0) continue;
            BattleFeelEffect.Impact(eCameraVibrate.STRONG, isFlashing: true);
            if (!await use.Seconds(Interval)) return;
        }
    }

    static Vector3 AnyWay(float most) => new(Dice.Rules.Next(-most, most), 0, Dice.Rules.Next(-most, most));

    void Burn(Vector3 place)
    {
        var direction = AnyWay(1);
        var laser = SkillFx.Show(ePoolFXType.FX_Gatling_Special_1_Laser, place).TurnTo(direction);
        MakeAttackArea(laser.Children[0].WorldPosition, direction);
    }
}

/// <summary>Creates a frost field at the hero's position.</summary>
public sealed class SkillGatlingSpecial21() : WeaponSkill(SkillFamily.Special)
{
    const string Call = "Skill_Dialogue_Gatling_Special_2";

    protected override GameTask Run(Lifetime use)
    {
        LayField(ePoolFXType.FX_Gatling_Special_2_Field, 9);
        Announce(Call);
        Perform(eAnimKey.Idle);
        return GameTask.Done;
    }
}
