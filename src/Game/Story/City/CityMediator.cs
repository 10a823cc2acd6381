using Orvat.DeveVudodad.Quests;

namespace Orvat.DeveVudodad.City.Impl;

/// <summary>Quests that have not been begun show their start again at each return to the city.</summary>
public sealed class CityMediator : IDisposable
{
    private readonly IQuests _quests;
    private readonly ICitySceneController _city;

    public CityMediator(IQuests quests, ICitySceneController city)
    {
        _quests = quests;
        _city = city;
        city.OnStartLoadCityScene += OnStartLoadCityScene;
    }

    public void Dispose() => _city.OnStartLoadCityScene -= OnStartLoadCityScene;

    private void OnStartLoadCityScene()
    {
        foreach (var questId in _quests.AvailableQuests)
            _quests.StartRepeatableCutsceneIfNeed(questId);
    }
}
