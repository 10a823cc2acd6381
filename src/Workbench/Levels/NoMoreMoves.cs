/*
 * Listens from construction until Dispose for the moves running out, and then fails the level
 * through the scene, whatever the offer holds.
 */
using Orvat.DeveVudodad.Match3;

namespace Workbench.Levels;

/// <summary>Turns down every offer of further moves.</summary>
internal sealed class NoMoreMoves : IDisposable
{
    private readonly IMatch3Module _match3Module;

    public NoMoreMoves(IMatch3Module match3Module)
    {
        _match3Module = match3Module;
        _match3Module.OnMovesOver += GiveUp;
    }

    public void Dispose() => _match3Module.OnMovesOver -= GiveUp;

    /// <summary>
    /// Resolves the scene only when the event comes, so construction does not need it.
    /// </summary>
    private static void GiveUp(ILevelSession session, IMovePurchaseData offer) =>
        LevelGame.Services.Resolve<IMatch3Scene>().FailLevel(isFailByNoMoreMoves: true);
}
