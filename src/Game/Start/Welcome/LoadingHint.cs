using Engine.Reactive;
using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Localization;
using Orvat.Framework.Utilities;
using R3;

namespace Orvat.HollinOfUsko.Welcome;

/// <summary>Localization keys of what is good to know, or to smile about.</summary>
public sealed class HintsData : DataAsset
{
    [Authored] private string[] _hints = [];

    public IReadOnlyList<string> Hints => _hints;
}

/// <summary>Shows one hint in its text.</summary>
public sealed class LoadingHint : FrameworkBehaviour<ILocalization>
{
    [Authored] private HintsData _hintsData = null!;

    [Inject] private ILocalization _localization = null!;

    protected override void OnStart()
    {
        var label = SceneObject.RequireComponent<Text>();
        if (_hintsData.Hints is { Count: > 0 } hints)
            _localization.GetLocalizedReactiveProperty(hints[Randomness.Looks.Next(hints.Count)]).SubscribeToText(label).AddTo(this);
    }
}
