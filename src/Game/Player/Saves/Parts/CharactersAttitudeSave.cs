using Orvat.DeveVudodad.Characters;

namespace Orvat.HollinOfUsko.Saver.Data;

public partial class CharactersAttitudeSave : ICharactersAttitudeSave
{
    IDictionary<int, int> ICharactersAttitudeSave.AttitudeById => AttitudeById;
}
