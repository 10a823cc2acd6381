using Engine;
using Orvat.DeveVudodad.Purchases.Impl;
using Orvat.DeveVudodad.Tokens.Shop;

namespace SaveWriter;

/// <summary>Sells at once whatever it is asked for, and remembers each purchase by a file: below "paid" until it is finished, then below "finished".</summary>
public sealed class WillingStore : IPlatformStore
{
    private IPlatformStoreListener _listener = null!;

    public string Name => "Willing";

    public bool AsksInGame => true;

    public static int PaidCount => Directory.GetFiles(FolderOf("paid")).Length;

    public static int FinishedCount => Directory.GetFiles(FolderOf("finished")).Length;

    public void Initialize(IReadOnlyCollection<IStoreData> products, IPlatformStoreListener listener)
    {
        _listener = listener;
        listener.OnInitialized([]);
        foreach (var path in Directory.GetFiles(FolderOf("paid")))
            Deliver(Path.GetFileName(path));
    }

    public StoreProduct FindProduct(string productId) => new(productId, productId, "1", 1, "USD");

    public bool IsAvailable(StoreProduct product) => true;

    public void Purchase(StoreProduct product)
    {
        var transaction = $"{product.Id}.{Guid.NewGuid():N}";
        File.Create(Path.Combine(FolderOf("paid"), transaction)).Dispose();
        Dawdle();
        Deliver(transaction);
    }

    public void Finish(string transactionId)
    {
        Dawdle();
        File.Move(Path.Combine(FolderOf("paid"), transactionId), Path.Combine(FolderOf("finished"), transactionId));
    }

    private static string FolderOf(string state) => Directory.CreateDirectory(Path.Combine(Folders.Root, state)).FullName;

    /// <summary>A program that is killed dies most often where it spends its time: here these are the moments at which most can go wrong.</summary>
    private static void Dawdle() => Thread.Sleep(3);

    private void Deliver(string transaction)
    {
        if (_listener.ProcessPurchase(FindProduct(transaction.Split('.')[0]), transaction))
            Finish(transaction);
    }
}
