/*
 * Keeps the references to the window templates as authored data and gives them out read-only.
 * SystemMessagesBindings puts one instance into the container, and SystemMessagesModule picks the
 * reference that belongs to the window it opens.
 */
using Orvat.Framework.Assets;

namespace Orvat.Framework.SystemMessages.Impl;

/// <summary>The templates of the system windows.</summary>
public sealed class SystemMessagesResourcesProvider : DataAsset
{
    /// <summary>
    /// Here and below, null! only quiets the compiler. A reference that the asset leaves empty is
    /// given out as null.
    /// </summary>
    [Authored] private TemplateReference _noInternetConnectionViewReference = null!;
    [Authored] private TemplateReference _serverUnavailableWindowReference = null!;
    [Authored] private TemplateReference _unknownErrorWindowReference = null!;
    [Authored] private TemplateReference _userStateConflictWindowReference = null!;
    [Authored] private TemplateReference _lowDiskSpaceWindowReference = null!;
    [Authored] private TemplateReference _noDiskSpaceWindowReference = null!;
    [Authored] private TemplateReference _downloadingWindowReference = null!;

    public TemplateReference NoInternetConnectionView => _noInternetConnectionViewReference;

    public TemplateReference ServerUnavailableWindow => _serverUnavailableWindowReference;

    public TemplateReference UnknownErrorWindow => _unknownErrorWindowReference;

    public TemplateReference UserStateConflictWindow => _userStateConflictWindowReference;

    public TemplateReference LowDiskSpaceWindow => _lowDiskSpaceWindowReference;

    public TemplateReference NoDiskSpaceWindow => _noDiskSpaceWindowReference;

    /// <summary>
    /// Unlike the others, this one is resolved to its asset by the module before the window is
    /// shown.
    /// </summary>
    public TemplateReference DownloadingWindowReference => _downloadingWindowReference;
}
