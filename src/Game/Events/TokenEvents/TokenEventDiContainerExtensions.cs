namespace Orvat.DeveVudodad.LiveOps.Impl.TokenEvents;

public static class TokenEventDiContainerExtensions
{
    /// <summary>What these events share; the first of them binds it.</summary>
    public static void BindTokenEvents(this Container container)
    {
        if (!container.HasBinding<TokenEventServices>())
            container.BindAll<TokenEventServices>();
    }
}

public static class TokenEventCheats
{
    public static readonly int[] Amounts = [1, 5, 10, 50, 100, -1, -5, -10, -50, -100];
}
