using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.LevelGoals;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.LevelsChart.Impl.Validators;

/// <summary>Some contents belong to a goal only when they are set up in a certain way. Neither is there without the other.</summary>
public sealed class ParametersDependGoalsValidator : BaseLevelDesignValidator
{
    [Authored] private List<GoalCoupledContent> _goalCoupledContent = [];

    public override void Initialize(IDataProvider dataProvider)
    {
    }

    public override string[] GetLevelDesignValidationMessages(LevelDesign design)
    {
        var contents = design.slots.SelectMany(slot => slot.content)
            .Concat(design.GetAllGeneratorPatterns().SelectMany(pattern => pattern.QueueItemsParameters)
                .Select(item => new SlotContentData(item.ChipName ?? "", SlotContentData.Type.Chip, item.SpawnParameters ?? [])))
            .ToList();
        var goals = design.goals.ConvertAll(goal => goal.prefabName);
        var coupled = _goalCoupledContent.ToDictionary(entry => entry.GoalOfContent.SceneObject.Name, entry => entry.CoupledContent.ConvertAll(variant => variant.ToData()));
        return
        [
            .. from content in contents
                let wanted = coupled.Where(entry => entry.Value.Contains(content)).Select(entry => entry.Key).ToList()
                where wanted.Count > 0 && !wanted.Exists(goals.Contains)
                select $"Level design doesn't have a relevant goal for [{content.name}]. It's forbidden!",
            .. from goal in goals
                where coupled.TryGetValue(goal, out var variants) && !variants.Exists(contents.Contains)
                select $"Level design doesn't have relevant content for goal {goal} in level design",
        ];
    }
}

/// <summary>A goal with all that counts for it.</summary>
public readonly record struct GoalCoupledContent(BaseLevelGoal GoalOfContent, List<ContentWithParameters> CoupledContent);

/// <summary>A content as it stands in a level's file.</summary>
public readonly record struct ContentWithParameters(BaseSlotContent Content, List<LevelParameter> LevelParameters)
{
    public SlotContentData ToData() => new(Content.SceneObject.Name, Content.SlotContentType, LevelParameters);
}
