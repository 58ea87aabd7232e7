namespace Tarnwel;

/// <summary>A station that stands where a cave has fallen; its portal takes the hero home and back.</summary>
public sealed partial class Outpost : Entity
{
    [Party] public static readonly List<Outpost> All = [];

    /// <summary>−1 to the left of the base, 1 to the right.</summary>
    [Unbuilt] public int Side { get; private set; }

    /// <summary>False while it is only a site.</summary>
    [Unbuilt] public bool Built { get; private set; }
    [Unbuilt] public OutpostReceiver Receiver { get; private set; }

    [Unbuilt] public void Init(float x, int side, bool built) => X = x;

    /// <summary>A finished outpost stands there, so the cave under it is taken.</summary>
    [Unbuilt] public static bool BuiltAt(float x) => false;

    [Unbuilt] public OutpostSave Capture() => new();
    [Unbuilt] public void Restore(OutpostSave s) { }
}
