using Engine.UI;

namespace Orvat.HollinOfUsko.Juusko;

/// <summary>Soup gives new strength: tells how many dice more there are, until the player goes on.</summary>
public sealed class JuuskoRewardDiceView : Component
{
    [Authored] private Button _closeButton = null!;
    [Authored] private Text _countText = null!;

    private TaskCompletionSource? _end;

    public async Task ShowCollectRewardAsync(int count, CancellationToken cancellation)
    {
        _end = new TaskCompletionSource();
        _countText.Value = $"x{count}";
        SceneObject.SetActive(true);
        await _end.Task.WaitAsync(cancellation);
        SceneObject.SetActive(false);
    }

    protected override void OnWake() => _closeButton.Clicked += () => _end?.TrySetResult();
}
