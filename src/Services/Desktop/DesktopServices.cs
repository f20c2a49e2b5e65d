/*
 * Builds the set of services that the game uses on a desktop, with their files under dataFolder.
 * Create first settles whether the server is on this machine, which decides the time source and
 * whether reachability looks at the network at all. The device id from DescribeDevice then feeds
 * the push token and the attribution. One log and one desk are shared by the services that write
 * reports or show sheets.
 */
using System.Globalization;
using System.Net;
using System.Net.NetworkInformation;
using System.Runtime.InteropServices;

namespace Zund.Services;

public static class DesktopServices
{
    /// <summary>With a server on this machine the game needs no network: not to be online, nor for the time.</summary>
    public static PhoneServices Create(string dataFolder, TimeProvider clock, string serverHost = "127.0.0.1")
    {
        Directory.CreateDirectory(dataFolder);
        var local = serverHost == "localhost" || IPAddress.TryParse(serverHost, out var ip) && IPAddress.IsLoopback(ip);
        var log = new ReportLog(Path.Combine(dataFolder, "reports.log"), clock);
        var device = DescribeDevice(dataFolder);
        // This must be one instance: a sheet queued by videos, games, social or sharing reaches
        // the game through StandIns.
        var desk = new StandInDesk();
        return new PhoneServices
        {
            Device = device,
            Reachability = new PolledReachability(() => local || NetworkInterface.GetIsNetworkAvailable(), clock),
            TimeServer = local ? new LocalTimeServer() : new NtpTimeServer(clock),
            Push = new DesktopPush($"desktop-{device.UniqueIdentifier}"),
            Geolocation = new LocaleGeolocation(CultureInfo.CurrentCulture),
            Analytics = name => new LoggedAnalytics(name, log),
            Attribution = new LoggedAttribution(device.UniqueIdentifier, log),
            Crashes = new LoggedCrashes(log),
            Bundles = new BundleStore(Path.Combine(dataFolder, "bundle-cache")),
            Billing = new DesktopBilling(Path.Combine(dataFolder, "purchases.json"), device.BundleId, clock),
            Videos = new PlacardVideos(desk),
            Shortcuts = new StoredShortcuts(Path.Combine(dataFolder, "shortcuts.json")),
            Browser = new SystemBrowser(),
            Games = new LocalGamesService(Path.Combine(dataFolder, "games-identities.json"), desk),
            Social = new LocalSocialService(Path.Combine(dataFolder, "social-identities.json"), desk, clock, log),
            Share = desk,
            StandIns = desk,
        };
    }

    private static DeviceInfo DescribeDevice(string dataFolder)
    {
        // A random id kept with the data identifies the installation and says nothing about the machine.
        var path = Path.Combine(dataFolder, "device-id");
        // A missing or unparsable file gets a new id; otherwise the stored one is kept.
        if (!File.Exists(path) || !Guid.TryParse(File.ReadAllText(path), out var id))
            File.WriteAllText(path, (id = Guid.NewGuid()).ToString("N"));

        var culture = CultureInfo.CurrentUICulture;
        // "English (United States)" becomes "English"; the invariant culture, whose name is empty,
        // also counts as English.
        var language = culture.Name == "" ? "English" : culture.EnglishName.Split(" (")[0];
        return new DeviceInfo(
            id.ToString("N"),
            language,
            "Desktop",
            RuntimeInformation.OSDescription,
            "com.tovo.zund",
            dataFolder
        );
    }
}
