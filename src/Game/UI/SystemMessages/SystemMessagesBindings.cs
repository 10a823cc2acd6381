/*
 * Registers the system windows with a container: their templates, the module that opens them and
 * their analytics event.
 */
using Orvat.Framework.SystemMessages.Impl;
using Orvat.OpenApi.HollinOfUsko.Analytics.Model;

namespace Orvat.Framework.SystemMessages;

public static class SystemMessagesBindings
{
    public static void BindSystemMessages(this Container container, SystemMessagesResourcesProvider resourcesProvider)
    {
        // SystemMessagesModule takes this provider in its constructor, so the container has to
        // know it.
        container.Bind<SystemMessagesResourcesProvider>().ToInstance(resourcesProvider);
        container.BindAll<SystemMessagesModule>();
        container.BindSystemMessageEvents();
    }
}
