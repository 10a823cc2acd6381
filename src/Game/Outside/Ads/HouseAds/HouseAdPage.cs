using System.Globalization;
using Engine.UI;
using Orvat.DeveVudodad.Sound;
using Orvat.Framework;
using Orvat.Framework.Assets;
using Orvat.Framework.Localization;

namespace Orvat.DeveVudodad.Ads;

/// <summary>What a page of the board shows.</summary>
/// <param name="Words">This, the tip and the author are keys of texts.</param>
/// <param name="OnClosed">Told whether it was there long enough.</param>
public sealed record HouseAdContent(
    string Words, string Tip, string Author, IAssetReference<SceneObject>? Portrait, IAssetReference<Sprite> Place, IAssetReference<Sprite> Thing, Action<bool> OnClosed);

/// <summary>One notice over the whole screen. The gift is there after some seconds, and who closes it earlier goes without.</summary>
public sealed class HouseAdPage : FrameworkBehaviour<ILocalization>, IDataConsumer
{
    [Inject] private ILocalization _localization = null!;
    [Inject] private IAssets _assets = null!;
    [Inject] private IInstantiator _instantiator = null!;
    [Inject] private ISound _sound = null!;

    [Authored] private float _seconds = 8;
    [Authored] private Text _author = null!;
    [Authored] private Text _words = null!;
    [Authored] private Text _tip = null!;
    [Authored] private Image _place = null!;
    [Authored] private Image _thing = null!;
    [Authored] private SceneObject _portrait = null!;
    [Authored] private Image _ring = null!;
    [Authored] private Text _time = null!;

    /// <summary>There until the gift is.</summary>
    [Authored] private List<SceneObject> _waiting = [];
    [Authored] private Button _closeButton = null!;
    [Authored] private Button _takeButton = null!;
    [Authored] private ISoundData? _giftSound = null;

    private HouseAdContent? _content;
    private float _left;

    private bool IsEarned => _left <= 0;

    public void SetData(IDataProvider? dataProvider)
    {
        if ((_content = dataProvider?.GetData<HouseAdContent>()) is not { } content)
            return;
        _author.Value = _localization.GetText(content.Author);
        _words.Value = _localization.GetText(content.Words);
        _tip.Value = _localization.GetText(content.Tip);
        _place.Sprite = _assets.GetAsset(content.Place);
        _thing.Sprite = _assets.GetAsset(content.Thing);
        if (content.Portrait is not null && _assets.GetAsset(content.Portrait) is { } portrait)
            _instantiator.Create(portrait, _portrait);
    }

    protected override void OnStart()
    {
        _left = _seconds;
        _closeButton.Clicked += Close;
        _takeButton.Clicked += Close;
    }

    /// <summary>Who looks elsewhere doesn't read.</summary>
    protected override void OnUpdate()
    {
        if (IsEarned || !ApplicationEvents.HasFocus)
            return;
        _left -= GameTime.Unscaled.Delta;
        _ring.FillAmount = Math.Clamp(1 - _left / _seconds, 0, 1);
        _time.Value = ((int)Math.Ceiling(Math.Max(0, _left))).ToString(CultureInfo.InvariantCulture);
        if (!IsEarned)
            return;
        _waiting.ForEach(part => part.SetActive(false));
        _takeButton.SceneObject.SetActive(true);
        _sound.PlaySound(_giftSound);
    }

    /// <summary>Also while the countdown runs.</summary>
    private void Close()
    {
        var onClosed = _content?.OnClosed;
        _content = null;
        onClosed?.Invoke(IsEarned);
    }
}
