namespace Orvat.DeveVudodad.Tokens.Impl;

/// <summary>Makes a gain or a spend of each change of a token, and counts the crystals that ever came and went.</summary>
public sealed class TokenChangeReporter(ITokenSavesPartProvider savesPartProvider, SignalBus signalBus)
{
    public void Report(OnTokenAmountChangedSignal change)
    {
        if (change.Count == 0)
            return;
        try
        {
            signalBus.Fire(change.Id == (int)TokenId.Crystal ? ReportCrystals(change) : ReportOther(change));
        }
        catch (Exception exception)
        {
            // Whoever changed the token must not suffer from a report that fails.
            Log.Exception(exception);
        }
    }

    /// <summary>Points and the like, which count as tokens for those who look at the balance.</summary>
    public void ReportGain(string entityType, int count, string from, string fromDetails)
    {
        if (count > 0)
            signalBus.Fire(Fill(new BalanceGetSignal { FromDetails = fromDetails }, count, from, entityType));
    }

    private TokenChangeSignal ReportCrystals(OnTokenAmountChangedSignal change)
    {
        if (change.Count > 0)
            savesPartProvider.TokenSavesPart.HardGetTotal += change.Count;
        else
            savesPartProvider.TokenSavesPart.HardSpendTotal -= change.Count;
        return change.Count > 0
            ? Fill(new HardGetSignal { FromDetails = change.FromDetails }, change, "")
            : Fill(new HardSpendSignal(), change, change.HardSpendEntityType);
    }

    private TokenChangeSignal ReportOther(OnTokenAmountChangedSignal change)
    {
        var name = AnalyticsTokenConstants.TokenIdToString(change.Id);
        return change.Count > 0
            ? Fill(new BalanceGetSignal { FromDetails = change.FromDetails }, change, name)
            : Fill(new BalanceSpendSignal(), change, name);
    }

    private TokenChangeSignal Fill(TokenChangeSignal signal, OnTokenAmountChangedSignal change, string entityType) =>
        Fill(signal, Math.Abs(change.Count), change.From, entityType);

    private TokenChangeSignal Fill(TokenChangeSignal signal, int count, string from, string entityType)
    {
        var saves = savesPartProvider.TokenSavesPart;
        return signal with
        {
            Count = count,
            EntityType = entityType,
            From = from,
            HardSpendTotal = saves.HardSpendTotal,
            HardGetTotal = saves.HardGetTotal,
        };
    }
}
