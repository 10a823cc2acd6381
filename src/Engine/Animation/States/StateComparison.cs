namespace Engine.Animation;

public enum StateComparison
{
    Equal,
    NotEqual,
    Greater,
    Less,
}
