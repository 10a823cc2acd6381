/*
 * Shows a text letter by letter by raising the number of visible characters, with a sound while it
 * writes. DisplayText starts the routine Write, which ends in ShowEnd; ShowAllText stops the
 * routine and goes there at once. ShowEnd is where the sound stops and OnTextShown is raised.
 */
using System.Collections;
using Engine.UI;
using Orvat.DeveVudodad.Sound;

namespace Orvat.Framework.Gui.Impl;

/// <summary>Writes its text letter by letter, in real time.</summary>
public sealed class CharTextDisplayer : FrameworkBehaviour<ISound>, ICharTextDisplayer
{
    [Inject] private ISound _soundModule = null!;

    [Authored] private float _delayBetweenStart = 0;
    [Authored] private float _delayBetweenAppearanceCharacters = 0.03f;
    [Authored] private int _charactersPerPass = 1;
    [Authored] private Text _text = null!;

    /// <summary>Silences the writing; the text goes on.</summary>
    [Authored] private Button? _skipButton = null;
    [Authored] private ISoundData? _soundEffect = null;

    private Routine? _writing;

    public event Action? OnTextShown;

    public bool IsAllTextShowing { get; private set; }

    public void DisplayText(string text)
    {
        if (_text.Value == text)
            return;
        // Hidden before the text is replaced, so that the new one never stands there whole.
        _text.VisibleCharacters = 0;
        _text.Value = text;
        _writing?.Stop();
        _writing = StartRoutine(Write());
    }

    public void ShowAllText()
    {
        // Otherwise the routine would go on and reach ShowEnd a second time.
        _writing?.Stop();
        ShowEnd();
    }

    public void SetText(string text) => _text.Value = text;

    public void SetTextMaterial(TextStyle style) => _text.Style = style;

    protected override void OnWake()
    {
        base.OnWake();
        if (_skipButton is not null)
            _skipButton.Clicked += StopSound;
    }

    protected override void OnDestroy()
    {
        StopSound();
        if (_skipButton is not null)
            _skipButton.Clicked -= StopSound;
    }

    private IEnumerator Write()
    {
        if (_delayBetweenStart > 0)
            yield return new WaitSeconds(_delayBetweenStart, GameTime.Unscaled);
        IsAllTextShowing = false;
        _soundModule.PlayAmbientSound(_soundEffect);
        // By then layouts have given the new text its room.
        yield return null;
        // The count comes from the time passed, not from the frames. With 0.03 seconds and one
        // character per pass, 0.1 seconds give 1 + 3 = 4 characters; the first is there at time 0.
        // Without a delay one pass shows everything.
        for (var time = 0f; _text.VisibleCharacters < _text.CharacterCount; time += GameTime.Unscaled.Delta)
        {
            // A long frame is as long as several passes.
            var passes = _delayBetweenAppearanceCharacters > 0 ? 1 + (int)(time / _delayBetweenAppearanceCharacters) : _text.CharacterCount;
            _text.VisibleCharacters = Math.Min(passes * Math.Max(1, _charactersPerPass), _text.CharacterCount);
            yield return null;
        }
        ShowEnd();
    }

    private void ShowEnd()
    {
        // Not the present count, so that a longer text from SetText is seen whole as well.
        _text.VisibleCharacters = int.MaxValue;
        StopSound();
        IsAllTextShowing = true;
        OnTextShown?.Invoke();
    }

    private void StopSound() => _soundModule?.StopAmbientSound(_soundEffect, useFade: true);
}
