using System.Globalization;
using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Gui;
using R3;

namespace Orvat.DeveVudodad.Tokens.Impl;

/// <inheritdoc cref="ITokenButton"/>
public class TokenButton : FrameworkBehaviour<ITokens>, IDataConsumer<IToken>, ITokenButton
{
    private readonly SerialDisposable _amountSubscription = new();

    [Inject] private ITokens _tokensModule = null!;
    [Inject] private IGui _gui = null!;
    [Inject] private IInstantiator _instantiator = null!;

    /// <summary>With one place for the amount; without a format the number stands alone.</summary>
    [Authored] private string _counterFormat = "";
    [Authored] private Text _counter = null!;

    /// <summary>Shows the token's picture. Without it the token's own object is put into the container.</summary>
    [Authored] private Image? _icon = null;
    [Authored] private Transform? _container = null;
    [Authored] private bool _setIconNativeSize = false;

    private IToken? _token;
    private Button _button = null!;

    public virtual event Action<IToken>? OnActivateToken;

    public virtual int TokenId
    {
        get => _token?.Id ?? -1;
        set
        {
            if (_tokensModule.GetTokenById(value) is { } token)
                SetData(token);
        }
    }

    public virtual void SetData(IToken data)
    {
        _token = data;
        _amountSubscription.Disposable = data.Amount.Subscribe(ShowAmount);
    }

    /// <summary>Gives the player so many, for trying things out.</summary>
    public void DebugSetAmount(int amount) => SetAmountAsync(amount).Forget();

    protected override void OnWake()
    {
        base.OnWake();
        _button = SceneObject.RequireComponent<Button>();
    }

    protected override void OnEnable()
    {
        _button.Enabled = true;
        _button.Clicked += OnButtonClick;
    }

    protected override void OnDisable()
    {
        _button.Enabled = false;
        _button.Clicked -= OnButtonClick;
    }

    protected override void OnStart()
    {
        if (_token is null)
        {
            Log.Error("_token not assigned");
        }
        else if (_icon is not null)
        {
            _icon.Sprite = _token.Icon;
            if (_setIconNativeSize)
                _icon.SetNativeSize();
        }
        else if (_token.ViewTemplate is { } template)
        {
            _instantiator.Create(template, (_container ?? Transform).SceneObject);
        }
        else
        {
            Log.Error($"Token {_token.Id} has no template");
        }
    }

    protected override void OnDestroy() => _amountSubscription.Dispose();

    protected virtual void OnButtonClick()
    {
        if (_token is null)
            return;
        if (_token.Amount.CurrentValue >= 1)
            OnActivateToken?.Invoke(_token);
        else if (_token is IPurchasedToken { ShopView: { } shop })
            _gui.ShowView(shop, (int)LayersId.Windows, addToStack: true, new DataProvider(_token));
        else
            Log.Warning($"Token {_token.Id}: Shop view is null");
    }

    private void ShowAmount(int amount) => _counter.Value = _counterFormat.Length == 0
        ? amount.ToString(CultureInfo.InvariantCulture)
        : string.Format(_counterFormat, amount);

    private async ValueTask SetAmountAsync(int amount)
    {
        await Wait.NextUpdate(DestroyToken);
        if (_token is null)
            Log.Error("Token is null");
        else
            _tokensModule.CarryOut(_tokensModule.CreateTransaction(_token.Id, amount - _token.Amount.CurrentValue, "token_btn"));
    }
}
