using Orvat.DeveVudodad.Tokens;
using Orvat.Framework;

namespace Orvat.DeveVudodad.Core.Impl.Data.BlockingCondition;

/// <summary>Something is closed until the player has enough.</summary>
public interface IBlockingCondition
{
    bool CheckUnlock();
}

public interface IBlockingConditionData
{
    IBlockingCondition CreateBlockingCondition();
}

/// <summary>So many of a token open it.</summary>
public sealed record TokenBlockingConditionData(int TokenId, int RequiredAmount) : IBlockingConditionData
{
    public IBlockingCondition CreateBlockingCondition() => new TokenBlockingCondition(this);
}

public sealed class TokenBlockingCondition(TokenBlockingConditionData data) : FrameworkObject<ITokens>, IBlockingCondition
{
    [Inject] private ITokens? _tokensModule = null;

    /// <summary>A token that nobody knows keeps it closed.</summary>
    public bool CheckUnlock()
    {
        if (_tokensModule is null)
            Inject();
        return _tokensModule?.GetTokenById(data.TokenId)?.Amount.CurrentValue >= data.RequiredAmount;
    }
}
