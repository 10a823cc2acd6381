using R3;

namespace Orvat.DeveVudodad.Tokens.Impl;

/// <summary>Something bought in a view of its own for as long as the game runs: nothing of it is saved.</summary>
public sealed class PurchasedToken(int tokenId, PurchasedTokenData data) : IPurchasedToken
{
    private readonly ReactiveProperty<int> _amount = new(0);

    public event Action? OnChanged;

    public int Id => tokenId;

    public ReadOnlyReactiveProperty<int> Amount => _amount;

    public string Name => data.Name;

    public string Description => data.Description;

    public string UnlockText => data.UnlockText;

    public Sprite? Icon => data.Icon;

    public SceneObject? Template => data.ShopItem;

    public Sprite? ShopIcon => data.ShopIcon;

    public SceneObject? ShopView => data.ShopView;

    public int ResourceTokenId => data.ResourceTokenId;

    public string ValueToString(int value) => string.Format(data.ViewFormat, value);

    public void AddToAmount(int diffValue)
    {
        _amount.Value = Math.Max(0, _amount.Value + diffValue);
        OnChanged?.Invoke();
    }
}
