namespace Thornvale.Game.Net;

/// <summary>Adds the test that depends on the server's configuration to <see cref="Utils"/>.</summary>
public static class Inspection
{
    const string InspectionKey = "admin_inspection_on_min_version";

    extension(Utils)
    {
        /// <summary>Whether the server allows inspecting this version. Use it only to decide what is shown, never as an access check.</summary>
        public static bool IsAdminOn() =>
            int.TryParse(GrpcManager.Instance.ConfigParams.GetValueOrDefault(InspectionKey), out int oldest) && Utils.GetGameVersion() >= oldest;
    }
}
