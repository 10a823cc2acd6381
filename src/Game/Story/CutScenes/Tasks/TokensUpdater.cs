using Engine.Graphs;
using Orvat.DeveVudodad.CutScenes.Impl;
using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;
using Orvat.Framework.Graphs;

namespace Orvat.DeveVudodad.CutScenes.Tasks;

/// <summary>The player has less than so many stars.</summary>
public sealed class StarsConditionTask : FrameworkConditionTask<ITokens>
{
    [Inject] private ITokens _tokens = null!;

    public TaskParameter<int> Stars { get; init; } = new();

    protected override bool OnCheck() => _tokens.GetTokenById((int)TokenId.Stars)!.Amount.CurrentValue < Stars.Get(Blackboard);
}

/// <summary>Gives the player something, which flies from the agent to its counter. Who leaves the scene before has it all the same.</summary>
public sealed class TokensUpdater : FrameworkActionTask<ITokens>
{
    private const string From = "tokens_updater_action_task";

    [Inject] private ITokens _tokens = null!;
    [Inject] private ICutScenesSavesPart _cutScenesSave = null!;

    private bool _isGiven;

    [Authored] public TokenId TokenDropValue { get; private set; }

    public int Value { get; init; }

    /// <summary>Whether the value is what the player has afterwards, in place of what they get.</summary>
    public bool SetToken { get; init; } = true;

    /// <summary>A scene that was cut off is told again. What has a name here is paid once for all that.</summary>
    public string OnceAs { get; init; } = "";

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
        if (OnceAs.Length > 0 && _cutScenesSave.WasCutSceneShown(OnceAs))
            return;
        if (OnceAs.Length > 0)
            _cutScenesSave.AddCutSceneToShown(OnceAs);
        var change = SetToken ? Value - _tokens.GetTokenById((int)TokenDropValue)!.Amount.CurrentValue : Value;
        _tokens.CarryOut(_tokens.CreateTransaction((int)TokenDropValue, change, From), origin);
    }
}
