namespace Tarnwel;

public partial class World
{
    /// <summary>The hero plays by himself: he waits and beams for so many seconds, and drives to such a place.</summary>
    static readonly (string Verb, float Number)[] DEMO_SCRIPT =
    [
        ("wait",     1),
        ("drive", -225),
        ("drive",   45),
        ("beam",     4),
        ("drive",  345),
        ("beam",     6),
        ("drive", -630),
    ];
}
