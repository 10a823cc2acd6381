namespace Orvat.Framework;

/// <summary>An asset that is a table from ids to values.</summary>
public abstract class IdMapAssetBase : DataAsset
{
    public abstract Type KeyType { get; }

    public abstract Type ValueType { get; }

    /// <summary>The attribute that marks ids of the kind that the keys are.</summary>
    public abstract Type AttributeType { get; }
}
