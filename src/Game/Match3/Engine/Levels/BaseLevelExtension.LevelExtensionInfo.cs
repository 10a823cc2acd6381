/*
 * Stores a mechanic's settings in lists that are serialized, and finds slot settings by coordinate
 * through a dictionary built on first use. The list is what gets saved, compared and enumerated;
 * the dictionary only mirrors it. The indexer and ClearSlots change both together, while a direct
 * change to the list needs Refresh before the next lookup.
 */
using System.Collections;
using Newtonsoft.Json;

namespace Orvat.DeveVudodad.Match3.Impl.Core;

public abstract partial class BaseLevelExtension
{
    /// <summary>A level-wide mechanic: the template it is built from, by name, with its settings for the level and for single slots.</summary>
    [JsonObject(MemberSerialization.OptIn)]
    public sealed class LevelExtensionInfo : IEquatable<LevelExtensionInfo>, IEnumerable<SlotExtension>
    {
        [JsonProperty] public string prefabName = "";
        [JsonProperty] public List<LevelParameter> levelParameters = [];
        [JsonProperty] public List<SlotExtension> slotParameters = [];

        private Dictionary<Int2, SlotExtension>? _slotDictionary;

        public LevelExtensionInfo()
        {
        }

        public LevelExtensionInfo(string prefabName) => this.prefabName = prefabName;

        private Dictionary<Int2, SlotExtension> Slots => _slotDictionary ??= IndexSlots();

        /// <summary>The settings of a slot. Setting none removes them; settings of another slot are ignored.</summary>
        public SlotExtension? this[Int2 coord, bool createIfNeeded = false]
        {
            get
            {
                // An undefined coordinate never gets an entry here, even with createIfNeeded.
                if (coord == Int2.Undefined)
                    return null;
                if (Slots.TryGetValue(coord, out var slot) || !createIfNeeded)
                    return slot;
                slot = new SlotExtension(coord);
                Add(slot);
                return slot;
            }
            set
            {
                if (value is not null && value.coord != coord)
                    return;
                // The former entry leaves both collections before the new one is added, so a
                // replaced slot moves to the end of the list. Equals notices that, as it compares
                // in order.
                if (Slots.Remove(coord, out var former))
                    slotParameters.Remove(former);
                if (value is not null)
                    Add(value);
            }
        }

        /// <summary>
        /// Searches the list itself, so it sees direct changes without Refresh and does not trigger
        /// the removal of duplicates.
        /// </summary>
        public SlotExtension? GetSlot(Int2 coord) => slotParameters.Find(slot => slot.coord == coord);

        public bool ContainsSlot(Predicate<SlotExtension> predicate) => FindSlot(predicate) is not null;

        public SlotExtension? FindSlot(Predicate<SlotExtension> predicate)
        {
            // Building the index first drops duplicate entries, so the predicate cannot match one
            // that is about to vanish.
            _ = Slots;
            return slotParameters.Find(predicate);
        }

        public void ClearSlots()
        {
            slotParameters.Clear();
            _slotDictionary?.Clear();
        }

        /// <summary>To be called after <see cref="slotParameters"/> was changed directly.</summary>
        public void Refresh() => _slotDictionary = null;

        /// <summary>
        /// The copy starts without an index and builds its own from the cloned slots, so lookups in
        /// it never return slots of this object.
        /// </summary>
        public LevelExtensionInfo Clone() => new(prefabName)
        {
            levelParameters = levelParameters.CloneAll(),
            slotParameters = slotParameters.ConvertAll(slot => slot.Clone()),
        };

        public bool Equals(LevelExtensionInfo? other) =>
            other is not null
            && prefabName == other.prefabName
            && levelParameters.SequenceEqual(other.levelParameters)
            && slotParameters.SequenceEqual(other.slotParameters);

        public IEnumerator<SlotExtension> GetEnumerator() => slotParameters.GetEnumerator();

        IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

        private void Add(SlotExtension slot)
        {
            slotParameters.Add(slot);
            Slots[slot.coord] = slot;
        }

        /// <summary>Of several entries for one slot, only the first stays.</summary>
        private Dictionary<Int2, SlotExtension> IndexSlots()
        {
            // ToDictionary throws on a repeated key, so duplicates must go first. This puts a new
            // list in the field; a reference taken to the old one no longer reaches these
            // settings.
            slotParameters = slotParameters.DistinctBy(slot => slot.coord).ToList();
            return slotParameters.ToDictionary(slot => slot.coord);
        }
    }
}
