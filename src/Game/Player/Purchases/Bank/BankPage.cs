namespace Orvat.DeveVudodad.Purchases.Impl;

/// <summary>Things on sale that shall be seen at once. A large one takes two slots, and may take one more than there are.</summary>
public sealed class BankPage(int slotsLimit, int largerItemsLimit)
{
    private readonly List<PurchaseItemRuntimeData> _items = [];

    public IReadOnlyList<PurchaseItemRuntimeData> Items => _items;

    private int FilledSlots => _items.Sum(item => item.IsLargeItem ? 2 : 1);

    /// <summary>What comes first asks for no room.</summary>
    public void Add(PurchaseItemRuntimeData item) => _items.Add(item);

    public void AddWhileTheyFit(IEnumerable<PurchaseItemRuntimeData> items, int atMost = int.MaxValue)
    {
        foreach (var item in items)
        {
            if (item.IsLargeItem && _items.Count(other => other.IsLargeItem) >= largerItemsLimit)
                continue;
            if (FilledSlots >= slotsLimit || atMost-- <= 0)
                return;
            Add(item);
        }
    }
}
