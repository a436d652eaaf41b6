using Thornvale.Game.Systems.Dream;

namespace Thornvale.Game.World;

/// <summary>Adds the stage numbering of the current theme to <see cref="Utils"/>.</summary>
public static class StageNumbers
{
    extension(Utils)
    {
        /// <summary>The number of a stage within its chapter.</summary>
        public static int GetStageForDisplay(int stageOrder)
        {
            var stages = SpecCall.GetStageByType(InGameManager.Theme == eGameTheme.NORMAL ? eStageType.NORMAL : DreamSystem.GetStageType());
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
