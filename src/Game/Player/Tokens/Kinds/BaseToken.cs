using R3;

namespace Orvat.DeveVudodad.Tokens.Impl;

/// <summary>What all kinds have in common: the looks of their asset, and an amount.</summary>
public abstract class BaseToken(int tokenId, ITokenData data) : IToken
{
    private readonly ReactiveProperty<int> _amount = new(0);

    public event Action? OnChanged;

    public int Id => tokenId;

    public ReadOnlyReactiveProperty<int> Amount => _amount;

    public string Name => data.Name;

    public string Description => data.Description;

    public string UnlockText => data.UnlockText;

    public Sprite? Icon => data.Icon;

    public virtual SceneObject? ViewTemplate => data.Template;

    public virtual string ValueToString(int value) => string.Format(data.ViewFormat, value);

    public abstract void AddToAmount(int diffValue);

    protected virtual void SetAmount(int value) => _amount.Value = value;

    protected void RaiseChanged() => OnChanged?.Invoke();
}
