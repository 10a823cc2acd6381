using System.Globalization;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework.OrvatTween;

namespace Orvat.HollinOfUsko.StarsChallege;

/// <summary>
/// Stars that are only a sprinkle of light until lines join them, one after the other. Then one sees what they are.
/// </summary>
public sealed class Constellation : Component
{
    private const float SecondsBetweenStars = 0.13f;

    private readonly Dictionary<Vector2, SceneObject> _stars = [];
    private readonly List<SceneObject> _lines = [];

    [Inject] private IInstantiator _instantiator = null!;
    [Inject] private ISound _sound = null!;

    [Authored] private StarStrokes _strokes = new([]);
    [Authored] private bool _isDrawnAtStart = false;
    [Authored] private SceneObject _container = null!;

    /// <summary>Has a child "Light", which is on when the star is lit.</summary>
    [Authored] private SceneObject _starTemplate = null!;

    /// <summary>Begins at its pivot, and is as long as the way to the next star.</summary>
    [Authored] private SceneObject _lineTemplate = null!;

    /// <summary>What was seen in these stars.</summary>
    [Authored] private SceneObject _figure = null!;
    [Authored] private ITweenSequenceData _starTween = null!;
    [Authored] private ITweenSequenceData _lineTween = null!;
    [Authored] private ITweenSequenceData _figureTween = null!;
    [Authored] private ISoundData _starSound = null!;

    public void Show(bool isDrawn)
    {
        Build();
        _figure.SetActive(isDrawn);
        _lines.ForEach(line => line.SetActive(isDrawn));
        foreach (var star in _stars.Values)
            star.Find("Light")!.SetActive(isDrawn);
    }

    public async Task DrawAsync(CancellationToken cancellation)
    {
        Build();
        var line = 0;
        foreach (var stroke in _strokes.Strokes)
        {
            for (var place = 0; place < stroke.Count; place++)
            {
                if (place > 0)
                    Appear(_lines[line++], _lineTween);
                if (_stars[stroke[place]].Find("Light") is { IsActive: false } light)
                {
                    _sound.PlaySound(_starSound);
                    Appear(light, _starTween);
                }
                await Wait.Seconds(SecondsBetweenStars, cancellation: cancellation);
            }
        }
        Appear(_figure, _figureTween);
    }

    protected override void OnStart()
    {
        if (_isDrawnAtStart)
            Show(isDrawn: true);
    }

    private static void Appear(SceneObject target, ITweenSequenceData tween)
    {
        target.SetActive(true);
        tween.CreateTweenSequence(target.Transform).Play(0);
    }

    private void Build()
    {
        if (_stars.Count > 0)
            return;
        foreach (var stroke in _strokes.Strokes)
            foreach (var (from, to) in stroke.Zip(stroke.Skip(1)))
                _lines.Add(CreateLine(from, to));
        foreach (var place in _strokes.Strokes.SelectMany(stroke => stroke).Distinct())
        {
            _stars[place] = _instantiator.Create(_starTemplate, _container);
            _stars[place].RequireComponent<RectTransform>().AnchoredPosition = place;
        }
    }

    private SceneObject CreateLine(Vector2 from, Vector2 to)
    {
        var line = _instantiator.Create(_lineTemplate, _container);
        var rect = line.RequireComponent<RectTransform>();
        rect.AnchoredPosition = from;
        rect.SizeDelta = rect.SizeDelta with { X = Vector2.Distance(from, to) };
        rect.LocalRotation = new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(to.Y - from.Y, to.X - from.X)));
        return line;
    }
}

/// <summary>Lines through stars: "0 0; 40 30; 80 0 | 40 30; 40 90" are two that meet in one.</summary>
public sealed record StarStrokes(IReadOnlyList<IReadOnlyList<Vector2>> Strokes)
{
    public static StarStrokes Parse(string text) => new(
    [
        .. text.Split('|').Select(stroke => stroke.Split(';').Select(place =>
        {
            var numbers = place.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            return new Vector2(float.Parse(numbers[0], CultureInfo.InvariantCulture), float.Parse(numbers[1], CultureInfo.InvariantCulture));
        }).ToList()),
    ]);
}
