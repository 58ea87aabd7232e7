using System.Reflection;
using Tarnwel;

namespace Game.Tests.Layout;

/// <summary>Things that have a place in the plan but can't be built yet. Whoever builds one removes its row.</summary>
static class Excuses
{
    /// <summary>How the planner's complaint begins, a biome where it complains, and the door that is the reason.</summary>
    public static readonly (string What, string Biome, string Door)[] LATER =
    [
    ];

    public static bool Cover(string missing) => LATER.Any(later => missing.StartsWith(later.What, StringComparison.Ordinal));

    /// <param name="name">Class.Member</param>
    public static bool IsDoor(string name)
    {
        const BindingFlags ANY = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static;
        string[] parts = name.Split('.');
        var members = typeof(World).Assembly.GetType("Tarnwel." + parts[0])?.GetMember(parts[1], ANY) ?? [];
        return members.Any(member => member.IsDefined(typeof(UnbuiltAttribute)));
    }
}
