using Engine.UI;
using Orvat.Framework;
using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.Nakama.Impl;

/// <summary>A new game for an identity that has none.</summary>
public sealed class NewAccountOffer
{
    public bool IsTaken { get; set; }
}

/// <summary>Takes the offer. Whoever closes the window stays where they are.</summary>
public sealed class NewAccountSocialAuthButton : Component, IDataConsumer
{
    [Authored] private Button _button = null!;

    private NewAccountOffer? _offer;

    public void SetData(IDataProvider? dataProvider) => _offer = dataProvider?.GetData<NewAccountOffer>();

    protected override void OnStart() => _button.Clicked += () =>
    {
        _offer?.IsTaken = true;
        GetComponent<IView>()?.Hide();
    };
}
