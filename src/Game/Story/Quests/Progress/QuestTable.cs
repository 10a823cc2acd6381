using System.Collections;

namespace Orvat.DeveVudodad.Quests.Impl;

/// <summary>The open quests in the order in which they are offered: a new one takes the place that was left last.</summary>
internal sealed class QuestTable : IEnumerable<Quest>
{
    private readonly List<Quest?> _slots = [];
    private readonly Stack<int> _freeSlots = [];

    public bool IsEmpty => _freeSlots.Count == _slots.Count;

    public Quest? Find(int questId) => _slots.Find(quest => quest?.Id == questId);

    public void Add(Quest quest)
    {
        if (_freeSlots.TryPop(out var slot))
            _slots[slot] = quest;
        else
            _slots.Add(quest);
    }

    public void Remove(int questId)
    {
        var slot = _slots.FindIndex(quest => quest?.Id == questId);
        if (slot < 0)
            return;
        _slots[slot] = null;
        _freeSlots.Push(slot);
    }

    public IEnumerator<Quest> GetEnumerator() => _slots.OfType<Quest>().GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
