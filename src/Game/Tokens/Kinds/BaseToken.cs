using R3;

namespace Orvat.DeveVudodad.Tokens.Impl;

/// <summary>What all kinds have in common: the looks of their asset, and an amount that is kept in the save.</summary>
public abstract class BaseToken(int tokenId, ITokenData data, ITokenSavesPartProvider savesPartProvider) : IToken
{
    private readonly ReactiveProperty<int> _amount = new(0);

    public event Action? OnChanged;

    public int Id => tokenId;

    public ReadOnlyReactiveProperty<int> Amount => _amount;

    public string Name => data.Name;

    public string Description => data.Description;

    public string UnlockText => data.UnlockText;

    public Sprite? Icon => data.Icon;

    public SceneObject? Template => data.Template;

    /// <summary>The part of the document that is current now: not to be kept.</summary>
    protected ITokenSavesPart Saves => savesPartProvider.TokenSavesPart;

    public virtual string ValueToString(int value) => string.Format(data.ViewFormat, value);

    public abstract void AddToAmount(int diffValue);

    protected void SetAmount(int value)
    {
        Saves.AmountsByTokenId[tokenId] = value;
        _amount.Value = value;
    }

    protected void RaiseChanged() => OnChanged?.Invoke();
}
