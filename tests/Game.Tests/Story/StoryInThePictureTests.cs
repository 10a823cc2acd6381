using Engine.Injection;
using Engine.UI;
using Orvat.DeveVudodad.Characters;
using Orvat.DeveVudodad.Characters.Impl;
using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.City.Impl;
using Orvat.DeveVudodad.CutScenes;
using Orvat.DeveVudodad.LevelSelectors.Impl;
using Orvat.DeveVudodad.Quests;
using Orvat.Framework.Gui;
using Orvat.Framework.Scenes;
using Orvat.HollinOfUsko.Characters.Data;
using Workbench;

namespace Game.Tests.Story;

/// <summary>The whole story as it comes, level by level: who speaks, who asks and what is told of is seen, whatever the window's shape.</summary>
public sealed class StoryInThePictureTests : GameTest
{
    /// <summary>From the feet to the middle of the face.</summary>
    private const float FaceHeight = 0.85f;

    /// <summary>The camera has come near, and the message can be read.</summary>
    private const int FramesToSettle = 50;

    /// <summary>Behind the story's end. The camera shows the evening there while they talk.</summary>
    private const string FairBegins = "first-evening";

    private readonly SortedSet<string> _faults = [];
    private DialogMessage? _message;
    private int _framesOfMessage;

    [Theory]
    [InlineData(720, 1280)]
    [InlineData(1600, 900)]
    public void WhoSpeaksAndWhatOpensIsInThePicture(int width, int height)
    {
        Screen.Resize(new Vector2(width, height));
        WaitForHome();
        FrontDoor.SkipsTalks = false;
        Services.Resolve<CityModule>().OnAreaUnlocked += CheckArea;
        while (Services.Resolve<IQuests>().GetFirstOrDefaultAvailableQuest() is { } quest)
        {
            ForgetFirstEvents();
            var goal = quest.GetAvailableGoals().First();
            goal.QuestGoalCompletingCondition!.ForceIncreaseStage();
            Services.Resolve<IGameProgressData>().CompleteStage();
            if (Services.Resolve<IQuests>().AvailableQuests.Count > 0)
            {
                Services.Resolve<IScenes>().LoadScene(PlaceOf(goal)).Forget();
                Host.StepUntil(() => Services.Resolve<IScenes>().IsLoading);
            }
            else
            {
                // The fair begins with the last level, and its tent comes with the way home.
                Host.Step(10);
                CloseAndStartGame();
                Host.StepUntil(() => SceneContext.Latest is not null && CutScene.Length > 0);
            }
            Host.StepUntil(
                () =>
                {
                    Watch();
                    return IsFree || CutScene == FairBegins;
                },
                300);
            // At the lighthouse the camera is on its way back.
            Host.Step(FramesToSettle);
            CheckGiver();
        }
        Assert.True(_faults.Count == 0, string.Join('\n', _faults));
    }

    private static ISceneLoadData PlaceOf(IGoal goal) =>
        Services.Resolve<LevelSelectorsResourcesProvider>().GetStoryPointDataProvider(goal.StoryPointId)?.SceneLoadData
        ?? Services.Resolve<ICitySceneController>().CitySceneLoadData!;

    private static string CutScene => Services.TryResolve<ICutScenes>(out var scenes) ? scenes.CurrentCutscene.CurrentValue?.Name ?? "" : "";

    private void Watch()
    {
        if (SceneContext.Latest is null || Services.Resolve<IScenes>().IsLoading)
            return;
        if (Scenes.Active.Find<CharacterDialog>() is { } dialog)
        {
            Listen(dialog);
            return;
        }
        _message = null;
        if (GameTime.Frame % 60 == 0)
            HasNoNews();
        // Rockets wait for somebody who lights them.
        if (GameTime.Frame % 60 == 0 && Services.Resolve<ICutScenes>().IsPlaying)
            Host.Input.Tap(Screen.Size / 2);
        LeaveLesson();
    }

    private void Listen(CharacterDialog dialog)
    {
        if (dialog.Message != _message)
            (_message, _framesOfMessage) = (dialog.Message, 0);
        if (++_framesOfMessage % FramesToSettle != 0)
            return;
        if (_framesOfMessage == FramesToSettle && dialog.FreeRoom is not null && _message is { CommunicationForm: CommunicationForm.None })
            CheckSpeaker(_message);
        Scenes.Active.Find<CharacterFactView>()?.GetComponent<IView>()!.Hide();
        if (Scenes.Active.Find<DialogAnswerButton>() is { } answer)
            answer.GetComponent<Button>()!.Click();
        else
            Host.Input.Tap(Screen.Size / 2);
    }

    private void CheckSpeaker(DialogMessage message)
    {
        var speaker = Scenes.Active.Roots.SelectMany(root => root.GetComponentsInChildren<ICharacter>()).FirstOrDefault(person => person.CharacterId == message.CharacterId);
        if (speaker is null)
        {
            _faults.Add($"{CutScene}: {message.CharacterId} is not there: {message.Parameter}");
            return;
        }
        var face = Camera.Main!.WorldToViewport(speaker.SceneObject.Transform.Position + new Vector3(0, FaceHeight, 0));
        if (face is not { X: > 0.02f and < 0.98f, Y: > 0 and < 1 })
            _faults.Add($"{CutScene}: {message.CharacterId} speaks outside the picture: {message.Parameter} {face} {speaker.IsFree}");
        if (Scenes.Active.Find<CharacterDialog>()!.SceneObject.GetComponentsInChildren<MessageBubble>()
            .Exists(bubble => bubble.GetComponent<CanvasGroup>()!.Alpha > 0.5f && ((RectTransform)bubble.SceneObject.Find("Body/Bubble")!.Transform).ShareOfCanvas().Contains(face)))
            _faults.Add($"{CutScene}: {message.CharacterId} speaks behind a message: {message.Parameter} {face} {speaker.IsFree}");
    }

    /// <summary>The next level may be asked for elsewhere, or at a later date.</summary>
    private void CheckGiver()
    {
        if (Scenes.Active.Find<IQuestGiversDistributor>()?.ActiveQuestGivers.OfType<IGoalQuestGiver>().FirstOrDefault() is not { } giver)
            return;
        var bubble = Camera.Main!.WorldToViewport(giver.QuestGiverBubbleController!.BubbleReferenceTransform.Position);
        if (bubble is not { X: > 0.05f and < 0.95f, Y: > 0.1f and < 0.85f })
            _faults.Add($"{giver.GiverObject.Name} asks outside the picture: {bubble}");
    }

    private void CheckArea(int area)
    {
        var data = Scenes.Active.Find<AreasController>()!.AreaViewData.Find(found => (int)found.AreaId == area);
        if (data?.TransformLockPlaceholder is not { } middle)
            return;
        var place = Camera.Main!.WorldToViewport(middle.Position);
        if (place is not { X: > 0.25f and < 0.75f, Y: > 0.25f and < 0.75f })
            _faults.Add($"{CutScene}: {(AreaId)area} opens at {place}");
    }
}
