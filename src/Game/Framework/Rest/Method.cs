/*
 * Names the request methods; RestClient sends GET, DELETE and HEAD under the member's own name, so
 * renaming one changes the request.
 */
namespace Orvat.Framework.Rest;

public enum Method
{
    GET = 0,
    POST = 1,
    PUT = 2,
    DELETE = 3,
    HEAD = 4,
}
