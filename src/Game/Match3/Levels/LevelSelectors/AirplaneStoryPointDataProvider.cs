namespace Orvat.DeveVudodad.LevelSelectors.Impl;

public sealed class AirplaneStoryPointDataProvider : StoryPointDataProvider;
