using Engine.Injection;
using Gallery;
using Gallery.Levels;
using Orvat.DeveVudodad.Match3;
using Orvat.DeveVudodad.Match3.Impl;
using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Features.MatchThreeSwap;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;
using Orvat.DeveVudodad.Match3.Impl.Core.Rules;

namespace Game.Tests.Match3;

/// <summary>For tests that play levels as players do, without a window.</summary>
public abstract class LevelTest : HostTest
{
    private const float LongestMoveSeconds = 60;

    private bool? _isWon;

    protected LevelTest() => GalleryComponents.Use();

    /// <summary>None while the level is played.</summary>
    protected bool? IsWon => _isWon;

    protected IMatch3Module Match3 { get; private set; } = null!;

    protected Container Services => Container.Root.Resolve<SceneContextRegistry>().Latest!.Container;

    protected Slots Slots => Services.Resolve<Slots>();

    protected SessionInfo Session => Services.Resolve<IMatch3SessionInfoModule>().CurrentSessionInfo!;

    protected LevelRule Rule => Session.rule!;

    /// <summary>Starts a level of the game and runs frames until the player may move.</summary>
    protected void Start(string level, ulong seed = 1)
    {
        Randomness.Seed(seed);
        LevelStarter.FirstLevel = level;
        Load(null);
        WaitForMove();
    }

    /// <summary>Starts a level that is not in the game.</summary>
    protected void Load(TextAsset? level)
    {
        LevelStarter.OwnLevel = level;
        LevelStarter.IsEndless = false;
        Host.Load("match3");
        Match3 = Services.Resolve<IMatch3Module>();
        Match3.OnSessionWin += _ => _isWon = true;
        Match3.OnSessionFail += _ => _isWon = false;
    }

    /// <summary>Swaps two neighbours, or taps a bonus, and runs frames until the field has settled or the level is over.</summary>
    protected void Play(Int2 from, Int2 to)
    {
        RandomPlayer.Move(from, to);
        Host.Step(2);
        WaitForMove();
    }

    /// <summary>Makes moves at random until the level is won or lost.</summary>
    protected void PlayToEnd()
    {
        while (_isWon is null)
        {
            var move = FindMoves().GetRandom();
            Play(move.From, move.To);
        }
    }

    /// <summary>The field is gone, and nothing that played on it keeps anything busy.</summary>
    protected void AssertNothingIsLeft()
    {
        Host.Step(30);
        Assert.Null(Match3.LevelSession.Value);
        Assert.Empty(Slots.All);
        Assert.Empty(ILiveContent.GetAll<BaseSlotContent>());
        Assert.False(Services.Resolve<IFieldActivity>().IsAnyActivity());
        Assert.False(Services.Resolve<IComeBackLocker>().IsComeBackLocked);
        Assert.False(Services.Resolve<ExplodersActivityChecker>().IsAnyExploderActive());
    }

    protected static List<Move> FindMoves() => RandomPlayer.FindMoves();

    protected void WaitForMove()
    {
        try
        {
            Host.StepUntil(() => _isWon is not null || RandomPlayer.HasTurn, LongestMoveSeconds);
        }
        catch (TimeoutException exception)
        {
            throw new TimeoutException($"{exception.Message}: {DescribeField()}", exception);
        }
    }

    private string DescribeField()
    {
        Rule.TryGetIsAnyActivityOnFieldReason(out var reason);
        var rows = Slots.All.GroupBy(slot => slot.Y).OrderByDescending(row => row.Key)
            .Select(row => string.Join(' ', row.OrderBy(slot => slot.X).Select(slot => $"{slot.X}:{slot.Chip?.SceneObject.Name[..1] ?? "-"}{slot.Color.ToString()[..1]}")));
        return $"the field is in {Rule.Mode.CurrentValue}, busy with '{reason}'\n{string.Join('\n', rows)}";
    }
}
