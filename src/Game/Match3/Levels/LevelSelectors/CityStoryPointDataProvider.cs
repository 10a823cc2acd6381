namespace Orvat.DeveVudodad.LevelSelectors.Impl;

public sealed class CityStoryPointDataProvider : StoryPointDataProvider;
