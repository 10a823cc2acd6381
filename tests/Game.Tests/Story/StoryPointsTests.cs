using Engine.Reactive;
using NSubstitute;
using Orvat.DeveVudodad.GameProgress;
using Orvat.DeveVudodad.Quests;
using Orvat.DeveVudodad.StoryPoints.Impl;

namespace Game.Tests.Story;

public sealed class StoryPointsTests
{
    private const string Trigger = """
        <ProgressByQuestsConfigTest><_firstStartGameQuestTriggers>
          <StoryPointProgressEvent><_storyObjectActionDatas>
            <Item _stateId="2"><_storyObjectData _objectId="5" _storyPointId="Airplane"/></Item>
            <Item _stateId="3"><_storyObjectData _objectId="5" _storyPointId="Airplane"/></Item>
          </_storyObjectActionDatas></StoryPointProgressEvent>
          <SetStoryPointCharacterAnimationTrigger _characterId="Sam" _animationState="wave"/>
        </_firstStartGameQuestTriggers></ProgressByQuestsConfigTest>
        """;

    /// <summary>A scene that is opened later can still show how it was before.</summary>
    [Theory]
    [InlineData(true, -1, false)]
    [InlineData(false, 2, true)]
    public void OnlyWhatChangesDuringPlayIsStillToBeShown(bool isOld, int formerState, bool isCharacterWaiting)
    {
        using var content = new TestContent(("triggers.xml", Trigger));
        var triggers = Assets.Load<Orvat.DeveVudodad.Quests.Impl.ProgressByQuestsConfigTest>("triggers")!.FirstStartGameQuestTriggers;
        var activated = new ReactiveCollection<IProgressTrigger>();
        var progress = Substitute.For<IGameProgressData>();
        progress.ActivatedTriggers.Returns(activated);
        using var storyPoints = new StoryPointsModule(progress);
        if (!isOld)
            storyPoints.Initialize();
        foreach (var trigger in triggers)
            activated.Add(trigger);
        if (isOld)
            storyPoints.Initialize();

        Assert.Equal((3, formerState), (storyPoints.GetObjectStateId(1, 5), storyPoints.GetWaitingToUpdateObjectStateId(1, 5)));
        Assert.Equal("wave", storyPoints.GetCharacterAnimationStateId(8));
        Assert.Equal((isCharacterWaiting, ""), (storyPoints.TryGetWaitingForUpdateCharacterAnimationState(8, out var former), former));
        Assert.Equal(0, storyPoints.GetObjectStateId(1, 6));
    }
}
