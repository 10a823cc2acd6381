using Orvat.Framework;

namespace Orvat.HollinOfUsko.Gui.Impl;

/// <summary>A speech bubble that shows a row of rewards.</summary>
public class BubbleHintWithTokens : BubbleHintComponent
{
    [Inject] private IInstantiator _instantiator = null!;

    [Authored] private SceneObject _tokenItemTemplate = null!;
    [Authored] private Transform _container = null!;

    public override void Init(IDataProvider? dataProvider, bool isShowSingleReward)
    {
        if (TokenItems.Find(dataProvider) is not { } tokens)
            return;
        // Without words the bubble would be empty.
        var isWorthShowing = isShowSingleReward || !HasText || tokens.Count != 1;
        _container.SceneObject.SetActive(isWorthShowing);
        if (isWorthShowing)
            TokenItems.Create(tokens, _tokenItemTemplate, _container, _instantiator);
    }
}
