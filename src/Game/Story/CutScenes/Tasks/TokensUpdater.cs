using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Graphs;

namespace Orvat.DeveVudodad.CutScenes.Tasks;

/// <summary>Gives the player something, which flies from the agent to its counter. Who leaves the scene before has it all the same.</summary>
public sealed class TokensUpdater : FrameworkActionTask<ITokens>
{
    private const string From = "tokens_updater_action_task";

    [Inject] private ITokens _tokens = null!;

    private bool _isGiven;

    [Authored] public TokenId TokenDropValue { get; private set; }

    public int Value { get; init; }

    /// <summary>Whether the value is what the player has afterwards, in place of what they get.</summary>
    public bool SetToken { get; init; } = true;

    protected override void OnExecute()
    {
        Give(Agent is { } place ? new DataProvider(place.Transform) : null);
        EndAction();
    }

    protected override void OnGraphEnd()
    {
        if (!_isGiven)
            Give(null);
    }

    private void Give(IDataProvider? origin)
    {
        _isGiven = true;
        var change = SetToken ? Value - _tokens.GetTokenById((int)TokenDropValue)!.Amount.CurrentValue : Value;
        _tokens.CarryOut(_tokens.CreateTransaction((int)TokenDropValue, change, From), origin);
    }
}
