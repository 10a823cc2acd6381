using Orvat.Framework;

namespace Game.Tests.Gui;

/// <summary>A row of a list that remembers what it was given.</summary>
public sealed class NumberRow : Component, IDataConsumer<int>
{
    public int Number { get; private set; }

    public void SetData(int data) => Number = data;
}
