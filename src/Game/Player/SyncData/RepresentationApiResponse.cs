namespace Orvat.HollinOfUsko.Network.Data;

/// <remarks>The names of its documents are written to disk as well.</remarks>
public partial class RepresentationApiResponse
{
    public const string FIELD_STATE = "state";
    public const string FIELD_HASH_DATA_SET = "hash_data_set";
    public const string FIELD_CONFIG = "config";
    public const string FIELD_BALANCE = "balance";
    public const string FIELD_QUEST_TREE = "quest_tree";
}
