using Engine.UI;
using Orvat.DeveVudodad.Tokens.Shop;
using Orvat.Framework;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>A speech bubble with words above and below a picture and a row of tokens. What it has nothing for takes no room.</summary>
public sealed class UniversalHint : BubbleHintComponent
{
    [Inject] private IInstantiator _instantiator = null!;

    [Authored] private Text? _textUp = null;
    [Authored] private Text? _textDown = null;
    [Authored] private Image? _image = null;
    [Authored] private Transform? _container = null;
    [Authored] private SceneObject? _tokenItemTemplate = null;

    [Authored]
    public UniversalHintTail? TailDirection { get; private set; }

    private bool _isFilled;

    public void SetHintTextUp(string text, TextAlignment alignment) => SetText(_textUp, text, alignment);

    public void SetHintTextDown(string text, TextAlignment alignment) => SetText(_textDown, text, alignment);

    /// <summary>Whoever has only one thing to say says it above.</summary>
    public override void SetHintText(string text)
    {
        Show(_textUp);
        base.SetHintText(text);
    }

    public override void SetHintTextLocaleKey(string key)
    {
        Show(_textUp);
        base.SetHintTextLocaleKey(key);
    }

    public void SetHintImage(Sprite sprite)
    {
        if (_image is null)
            return;
        Show(_image);
        _image.Sprite = sprite;
        _image.SetNativeSize();
    }

    /// <summary>Also a single token is worth showing.</summary>
    public override void Init(IDataProvider? dataProvider, bool isShowSingleReward) => Init(dataProvider);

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
        Show(_container);
        TokenItems.Create(tokens, _tokenItemTemplate!, _container!, _instantiator);
    }

    /// <summary>What was filled before it is first seen stays as it is.</summary>
    protected override void OnWake()
    {
        if (_isFilled)
            return;
        foreach (Component? part in new Component?[] { _textUp, _textDown, _image, _container })
            part?.SceneObject.SetActive(false);
    }

    private void SetText(Text? label, string text, TextAlignment alignment)
    {
        if (label is null)
            return;
        Show(label);
        label.Value = text;
        label.Alignment = alignment;
    }

    private void Show(Component? part)
    {
        _isFilled = true;
        part?.SceneObject.SetActive(true);
    }
}
