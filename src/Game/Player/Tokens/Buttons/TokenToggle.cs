namespace Orvat.DeveVudodad.Tokens.Impl;

/// <inheritdoc cref="ITokenToggle"/>
public sealed class TokenToggle : TokenButton, ITokenToggle
{
    public event Action<bool, IToken>? OnChangeStateToken;

    public bool IsActivate { get; private set; }

    public bool IsAvailable { get; set; }

    public bool IsUnlocked { get; set; }

    protected override void OnStart()
    {
        base.OnStart();
        OnActivateToken += Toggle;
    }

    protected override void OnDestroy()
    {
        OnActivateToken -= Toggle;
        base.OnDestroy();
    }

    protected override void OnButtonClick()
    {
        if (IsAvailable)
            base.OnButtonClick();
    }

    private void Toggle(IToken token)
    {
        IsActivate = !IsActivate;
        OnChangeStateToken?.Invoke(IsActivate, token);
    }
}
