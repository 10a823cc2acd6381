using Orvat.DeveVudodad.Match3;
using Orvat.Framework;
using Orvat.Framework.Gui;

namespace Orvat.DeveVudodad.LevelSelectors.Impl;

/// <summary>Offers further moves when they run out.</summary>
public sealed class LevelFailModule(LevelSelectorsResourcesProvider levelSelectorsResourcesProvider, IMatch3Module match3Module, IViewStack viewStack)
    : IInitializable, IDisposable
{
    private bool _isLevelFailVisible;

    public void Initialize() => match3Module.OnMovesOver += OnMovesOver;

    public void Dispose() => match3Module.OnMovesOver -= OnMovesOver;

    private void OnMovesOver(ILevelSession session, IMovePurchaseData offer)
    {
        if (!_isLevelFailVisible)
            ShowLevelFailWindow(offer).Forget();
    }

    private async ValueTask ShowLevelFailWindow(IMovePurchaseData offer)
    {
        _isLevelFailVisible = true;
        try
        {
            await viewStack.ShowModalView(new ViewData(levelSelectorsResourcesProvider.LevelFailWindow, new DataProvider(offer)));
        }
        finally
        {
            _isLevelFailVisible = false;
        }
    }
}
