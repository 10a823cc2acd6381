namespace Orvat.Framework.ContainerExtension;

public static class DiContainerExtensions
{
    /// <summary>Binds a family: <c>container.BindAbstractFactory&lt;IRewardData, IReward&gt;().To&lt;CoinsData, Coins&gt;()</c>.</summary>
    public static BindAbstractFactoryToBinder<TDataContract, TProductContract> BindAbstractFactory<TDataContract, TProductContract>(
        this Container container) where TDataContract : notnull => new(container);
}
