using Engine.UI;
using Orvat.DeveVudodad.City;
using Orvat.DeveVudodad.StoryPoints;
using Orvat.Framework;
using Orvat.Framework.InputModule.Impl;
using R3;

namespace Orvat.DeveVudodad.Advisor.Impl;

/// <summary>Leads back to whoever the story goes on with, when the player has looked away.</summary>
public sealed class QuestGiverNavigator : FrameworkBehaviour<IStoryPointEvents>, INavigator, IPointerData
{
    private readonly ReactiveProperty<Vector3> _target = new();
    private readonly ReactiveProperty<bool> _isVisible = new();

    [Inject] private IStoryPointEvents _storyPointEvents = null!;
    [Inject] private DraggableCameraModule _cameras = null!;

    [Authored] private IQuestGiversDistributor _questGiversDistributor = null!;
    [Authored] private Canvas _layer = null!;

    /// <summary>How far beyond the edge a giver's bubble is still seen, as a share of the screen's width.</summary>
    [Authored] private float _bubbleReach = 0;

    public ReadOnlyReactiveProperty<Vector3> Target => _target;

    public ReadOnlyReactiveProperty<bool> IsVisible => _isVisible;

    public DataProvider GetNavigationData(IReadOnlyList<Transform> children) => new(this);

    public void LookAtGiver()
    {
        if (FindGiver() is { } giver)
            _cameras.Camera?.MoveTo(giver.GiverObject.Transform.Position);
    }

    protected override void OnLateUpdate()
    {
        if (_storyPointEvents.IsStoryPointEventsRunning || FindGiver() is not { } giver || Camera.Main is not { } camera)
        {
            _isVisible.Value = false;
            return;
        }
        var place = camera.WorldToScreen((giver.QuestGiverBubbleController?.BubbleReferenceTransform ?? giver.GiverObject.Transform).Position);
        _target.Value = _layer.ScreenToWorld(place);
        var reach = new Vector2(_bubbleReach * Screen.Size.X);
        _isVisible.Value = !new Rect(-reach, Screen.Size + 2 * reach).Contains(place);
    }

    private IQuestGiver? FindGiver()
    {
        var givers = _questGiversDistributor.ActiveQuestGivers;
        for (var i = 0; i < givers.Count; i++)
            if (givers[i] is { } giver and not ISideCharacterQuestGiver && giver.GiverObject.Exists())
                return giver;
        return null;
    }
}
