namespace Orvat.Framework.Rest;

/// <summary>Where in a request a parameter goes.</summary>
public enum ParameterType
{
    Cookie = 0,
    GetOrPost = 1,

    /// <summary>In place of its name in braces in the path.</summary>
    UrlSegment = 2,

    HttpHeader = 3,

    /// <summary>The whole body, whose content type is the parameter's name.</summary>
    RequestBody = 4,

    QueryString = 5,
}
