namespace Tarnwel;

/// <summary>The colossus in the world, and the players in it.</summary>
public sealed partial class ColossusField : Component, World.ICamTarget
{
    public static ColossusField I;

    [Unbuilt] public ColossusPilot body { get; private set; }
    [Unbuilt] public ColossusRig rig { get; private set; }

    [Unbuilt] public float X => 0;

    /// <summary>Where a hero inside is.</summary>
    [Unbuilt] public float Inside => 0;
    [Unbuilt] public float Vx { get; private set; }
    [Unbuilt] public int Face => 1;

    public float CamX => X;
    public float CamVx => Vx;
    public int CamFace => Face;
    public float CamTop => 160;

    /// <param name="test">It isn't saved.</param>
    [Unbuilt] public static ColossusField Spawn(World w, float x, int face, ColossusSave save = null, bool test = false) => null;
    [Unbuilt] public void Tick(float dt) { }

    /// <summary>Every hero sits down in it.</summary>
    [Unbuilt] public void SeatAll() { }
    [Unbuilt] public static bool SeatIn(int seat) => false;

    /// <summary>The hero sits in it.</summary>
    [Unbuilt] public static bool Holds(Protagonist p) => false;
    [Unbuilt] public ColossusSave Capture() => null;
}
