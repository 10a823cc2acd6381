namespace Orvat.Framework.Tracker;

/// <summary>Marks the method of a recorded test that tells where its source lies.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class TrackerTestPathAttribute : Attribute;
