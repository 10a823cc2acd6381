using Engine.UI;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

/// <summary>Plays a sound when its button is pressed.</summary>
public sealed class ButtonSound : FrameworkBehaviour<ISound>
{
    [Inject] private ISound _sound = null!;
    [Authored] private ISoundData? _uiButtonSound = null;

    protected override void OnStart()
    {
        if (GetComponent<Button>() is { } button)
            button.Clicked += () => _sound.PlaySound(_uiButtonSound);
    }
}
