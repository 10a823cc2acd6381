using Orvat.DeveVudodad.Match3.Impl.Core;
using Orvat.DeveVudodad.Match3.Impl.Core.Items;

namespace Orvat.DeveVudodad.Match3.Impl;

/// <summary>A content that waits until the whole field stands.</summary>
public record struct FieldInitializationSpawnParameter(Int2 Position, BaseSlotContent SlotContent, SlotContentData Data);
