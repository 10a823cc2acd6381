/*
 * Decides whether the player is offered the button that turns on sound, and creates it. The city
 * offer obeys two saved counters: TapToSoundButton reports an ignored offer to
 * ProcessIgnoreTapToSoundButton, and after enough of them ShowTapToSoundButton leaves out some
 * occasions. Turning on music or sound clears both counters through the subscriptions made in
 * Initialize. The offer in a level uses neither counter.
 */
using Orvat.DeveVudodad.CutScenes;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Sound.Impl;
using Orvat.HollinOfUsko.Saves;
using R3;

namespace Orvat.HollinOfUsko.TapToSound.Impl;

/// <summary>Offers sound to players who have switched off all of it. Who lets the offer pass several times is spared the next ones.</summary>
public sealed class TapToSoundModule(
    IAssets assets, IInstantiator instantiator, ICutScenes cutScenes, ISoundSettings settings, ISaveStateProvider saves, TapToSoundResourcesProvider resources)
    : IModule, IInitializable, IDisposable
{
    private readonly CompositeDisposable _subscriptions = new();
    private TapToSoundButton? _cityButton;

    /// <summary>
    /// One of the two is enough to suppress the offer.
    /// </summary>
    private bool IsAnythingHeard => settings.IsMusicEnabled.Value || settings.IsSoundEnabled.Value;

    public void Initialize()
    {
        _subscriptions.Add(settings.IsMusicEnabled.Subscribe(ForgetIgnores));
        _subscriptions.Add(settings.IsSoundEnabled.Subscribe(ForgetIgnores));
    }

    public void Dispose() => _subscriptions.Dispose();

    public void ShowTapToSoundButton(Transform canvasTransform)
    {
        // A second request during a cut scene is logged as an error; outside one, the check below
        // drops it silently.
        if (_cityButton.OrNone() is not null && cutScenes.CurrentCutscene.CurrentValue is { } cutScene)
        {
            Log.Error($"ShowTapToSoundButton. TapToSound button already exist. Cutscene: \"{cutScene.Name}\"");
            return;
        }
        if (_cityButton.OrNone() is not null || IsAnythingHeard)
            return;
        var save = saves.TapToSoundSave;
        // An occasion is used up only here, past the checks above. Calls made while something is
        // heard or a button exists don't lower the count.
        if (save.TapToSoundViewsToDisable > 0)
            save.TapToSoundViewsToDisable--;
        else
            _cityButton = Create(resources.CityButton, canvasTransform).RequireComponent<TapToSoundButton>();
    }

    public void HideTapToSoundButton()
    {
        // The reference is dropped at once, though the button may still be playing its hide
        // animation, so a new offer needn't wait for that.
        _cityButton.OrNone()?.Hide();
        _cityButton = null;
    }

    /// <summary>In a level the offer goes away by itself, and nobody counts it.</summary>
    public void ShowTapToSoundM3Button(Transform canvasTransform)
    {
        // No reference is kept, because M3TapToSoundButton hides itself after a time or when the
        // level's settings open.
        if (!IsAnythingHeard)
            Create(resources.M3Button, canvasTransform);
    }

    public void ProcessIgnoreTapToSoundButton()
    {
        var save = saves.TapToSoundSave;
        // Raised before it is compared. With the default limit of 3, the first two ignored offers
        // return here, and the third resets the count and sets the occasions to leave out to 2.
        // The next two are then skipped, and the one after shows the button again.
        if (++save.ConsecutivelyIgnoredTapToSoundViewsCount < resources.TapToSoundIgnoresToDisable)
            return;
        save.ConsecutivelyIgnoredTapToSoundViewsCount = 0;
        save.TapToSoundViewsToDisable = resources.TapToSoundDisablesCount;
    }

    private SceneObject Create(IAssetReference<SceneObject> template, Transform parent) => instantiator.Create(assets.GetAsset(template)!, parent.SceneObject);

    /// <summary>
    /// Turning something off leaves the counters as they are. A press on the button turns both on
    /// and so ends a run of ignored offers.
    /// </summary>
    private void ForgetIgnores(bool isHeard)
    {
        if (isHeard)
            (saves.TapToSoundSave.ConsecutivelyIgnoredTapToSoundViewsCount, saves.TapToSoundSave.TapToSoundViewsToDisable) = (0, 0);
    }
}

/// <summary>
/// Holds the templates of both buttons and the numbers that govern how often and how long they are
/// offered.
/// </summary>
public sealed class TapToSoundResourcesProvider : DataAsset, IBindingContent
{
    [Authored] private AssetReference<SceneObject> _cityButton = new();
    [Authored] private AssetReference<SceneObject> _m3Button = new();

    /// <summary>So many offers in a row may pass before some are left out.</summary>
    public int TapToSoundIgnoresToDisable { get; init; } = 3;

    /// <summary>
    /// How many occasions are left out once the limit of ignored offers is reached.
    /// </summary>
    public int TapToSoundDisablesCount { get; init; } = 2;

    /// <summary>
    /// Passed to GameTimer.After by M3TapToSoundButton, counted from its start.
    /// </summary>
    public float M3TapToSoundDuration { get; init; } = 5;

    public IAssetReference<SceneObject> CityButton => _cityButton;

    public IAssetReference<SceneObject> M3Button => _m3Button;
}
