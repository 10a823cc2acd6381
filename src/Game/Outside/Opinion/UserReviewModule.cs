using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;
using Orvat.Framework.Build;
using Orvat.Framework.Gui;
using Orvat.HollinOfUsko.Saves;

namespace Orvat.HollinOfUsko.UserReview.Impl;

/// <summary>Has the player asked at home once all that a scenario wants has come true. Each asks once.</summary>
public sealed class UserReviewModule(
    UserReviewResourcesProvider resources, IUserReviewConfig config, IBuildDescriptionProvider build, ISaveStateProvider saveStateProvider, IStoryPointEvents storyPointEvents,
    IViewStack viewStack, IStoreReview storeReview, Container services) : IUserReviewModule, IInitializable, IDisposable
{
    public event Action? OnUserReviewCompleted;

    public event Action<int>? OnReviewScenarioCompleted;

    public string UserSupportEmail => config.UserSupportEmail;

    /// <summary>Where nobody wants to know, nobody is asked.</summary>
    private bool HasReader => UserSupportEmail.Length > 0 || build.StorePage.Length > 0;

    private IUserReviewSavesPart Save => saveStateProvider.GetSave().UserReview;

    public void Initialize()
    {
        if (!HasReader)
            return;
        ForgetAnswerAfterBigUpdate();
        storyPointEvents.OnStartInitStoryPointEventsController += AskIfItIsTime;
    }

    public void Dispose() => storyPointEvents.OnStartInitStoryPointEventsController -= AskIfItIsTime;

    public Task ShowUserReviewWindow() => viewStack.ShowModalView(new ViewData(resources.RateUsWindow, LayersId.Main));

    public void ShowUserReviewNativeWindow() => storeReview.RequestRating();

    public void ShowUserOpinionReportWindow() => viewStack.ShowModalView(new ViewData(resources.ShareOpinionWindow, LayersId.Main)).Forget();

    public void SetUserReviewCompleted(bool isCompleted)
    {
        Save.IsReviewCompleted = isCompleted;
        if (isCompleted)
            OnUserReviewCompleted?.Invoke();
    }

    public bool IsUserReviewCompleted() => Save.IsReviewCompleted;

    public bool IsReviewScenarioCompleted(int scenarioId) => Save.IsScenarioCompleted(scenarioId);

    internal void CompleteScenario(int id)
    {
        Save.SetScenarioCompleted(id, true);
        OnReviewScenarioCompleted?.Invoke(id);
    }

    private void ForgetAnswerAfterBigUpdate()
    {
        if (Save.LastKnownBigUpdateBundleVersion < config.LastBigUpdateBundleVersion && config.BigUpdateResetsReview)
            Save.IsReviewCompleted = false;
        Save.LastKnownBigUpdateBundleVersion = config.LastBigUpdateBundleVersion;
    }

    private void AskIfItIsTime()
    {
        if (Save.IsReviewCompleted)
            return;
        if (IsReviewScenarioCompleted(Save.CurrentUserReviewScenario) && resources.GetScenarioDataById(Save.CurrentUserReviewScenario + 1) is not null)
            Save.CurrentUserReviewScenario++;
        var id = Save.CurrentUserReviewScenario;
        if (Device.Reachability != NetworkReachability.None && !IsReviewScenarioCompleted(id) && resources.GetScenarioDataById(id) is { } scenario && scenario.CanComplete(services))
            storyPointEvents.AddStoryPointEvent(new ShowRateUsStoryPointEvent(id, scenario.WindowSpawnDelay), false);
    }
}

public sealed class ShowRateUsStoryPointEvent(int scenario, float delay) : IStoryPointEvent
{
    public int Scenario => scenario;

    public float Delay => delay;

    public StoryPointEventType StoryPointEventType => StoryPointEventType.SHOW_RATE_US;

    public IDataProvider GetDataProvider() => new DataProvider(this);
}

public sealed class RateUsStoryPointEventExecutor : WindowStoryPointEventExecutor<UserReviewModule>
{
    [Inject] private UserReviewModule _module = null!;
    [Inject] private QuietMoment _quietMoment = null!;

    protected override async Task Show(IDataProvider? data)
    {
        if (data?.GetData<ShowRateUsStoryPointEvent>() is not { } question)
            return;
        if (question.Delay > 0)
            await Wait.Seconds(question.Delay, cancellation: DestroyToken);
        // Whoever was faster is asked at another visit.
        if (!_quietMoment.IsPlayerFree)
            return;
        await _module.ShowUserReviewWindow();
        // However it was closed, it is not asked again.
        _module.CompleteScenario(question.Scenario);
    }
}
