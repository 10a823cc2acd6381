using Engine.UI;
using Orvat.DeveVudodad.Tokens.Shop;
using Orvat.Framework;
using Orvat.Framework.Gui.Impl;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>A speech bubble with room for texts above and below a picture and a row of tokens.</summary>
public sealed class UniversalHint : Component
{
    [Inject] private IInstantiator _instantiator = null!;

    [Authored] private Text? _textUp = null;
    [Authored] private Text? _textDown = null;
    [Authored] private Image? _image = null;
    [Authored] private Transform? _container = null;
    [Authored] private SceneObject? _tokenItemTemplate = null;

    [Authored]
    public TweenView? BubbleTweenView { get; private set; }

    [Authored]
    public UniversalHintTail? TailDirection { get; private set; }

    public void SetHintTextUp(string text, TextAlignment alignment) => SetText(_textUp, text, alignment);

    public void SetHintTextDown(string text, TextAlignment alignment) => SetText(_textDown, text, alignment);

    public void SetHintImage(Sprite sprite)
    {
        if (_image is null)
            return;
        _image.SceneObject.SetActive(true);
        _image.Sprite = sprite;
        _image.SetNativeSize();
    }

    public void Init(IDataProvider? dataProvider)
    {
        if (TryGetTokensShopItemData(dataProvider, out var tokens))
            CreateTokenItemViews(tokens);
    }

    public bool TryGetTokensShopItemData(IDataProvider? dataProvider, out IReadOnlyList<ITokensShopItemData> tokens)
    {
        var found = TokenItems.Find(dataProvider);
        tokens = found ?? [];
        return found is not null;
    }

    public void CreateTokenItemViews(IReadOnlyList<ITokensShopItemData> tokens)
    {
        _container!.SceneObject.SetActive(true);
        TokenItems.Create(tokens, _tokenItemTemplate!, _container, _instantiator);
    }

    protected override void OnWake()
    {
        _textUp?.SceneObject.SetActive(false);
        _textDown?.SceneObject.SetActive(false);
        _image?.SceneObject.SetActive(false);
        _container?.SceneObject.SetActive(false);
    }

    private static void SetText(Text? label, string text, TextAlignment alignment)
    {
        if (label is null)
            return;
        label.SceneObject.SetActive(true);
        label.Value = text;
        label.Alignment = alignment;
    }
}
