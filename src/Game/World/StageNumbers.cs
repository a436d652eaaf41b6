using Thornvale.Game.Systems.Dream;

namespace Thornvale.Game.World;

/// <summary>Adds the stage numbering of the current theme to <see cref="Utils"/>.</summary>
public static class StageNumbers
{
    extension(Utils)
    {
        /// <summary>Chapter and number, such as "2-14". Empty without a stage.</summary>
        public static string GetStageText(SpecStage? stage) =>
            stage is null ? "" : $"{stage.chapter_order}-{Utils.GetStageForDisplay(stage.stage_order, stage.stage_type)}";

        /// <summary>The number of a stage of the current world within its chapter.</summary>
        public static int GetStageForDisplay(int stageOrder) =>
            Utils.GetStageForDisplay(stageOrder, PDManager.Theme == eGameTheme.NORMAL ? eStageType.NORMAL : DreamSystem.GetStageType());

        /// <summary>For a stage of either world: guilds and profiles show main stages during the dream too.</summary>
        public static int GetStageForDisplay(int stageOrder, eStageType type)
        {
            var stages = SpecCall.GetStageByType(type);
            int? chapter = null;
            foreach (var stage in stages)
                if (stage.stage_order == stageOrder) chapter = stage.chapter_order;

            int before = 0;
            foreach (var stage in stages)
                if (stage.chapter_order == chapter - 1) before = Math.Max(before, stage.stage_order);
            return stageOrder - before;
        }
    }
}
