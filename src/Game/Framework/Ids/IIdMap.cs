using System.Collections;

namespace Orvat.Framework;

/// <summary>An authored table; enumerating it gives the values.</summary>
public interface IIdMap : IEnumerable;
