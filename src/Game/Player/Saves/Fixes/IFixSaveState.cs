using Orvat.HollinOfUsko.Saver.Data;

namespace Orvat.HollinOfUsko.FixSaveState;

/// <summary>Brings a document of an older version up to date. Answers the same document, or one that takes its place.</summary>
public interface IFixSaveState
{
    SaveState Fix(SaveState saveState);
}
