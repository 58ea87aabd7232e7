namespace Tarnwel;

/// <summary>Four ribbons of pollen under the platform, which a rocket has to break through. 0 is the highest.</summary>
[NotSaved("ленты пыльцы: сколько их осталось, пишет запись ракеты")]
public sealed partial class PollenRibbons
{
    /// <summary>The deck they hang under.</summary>
    public interface IDeck
    {
        float DeckY { get; }
        float Left { get; }
        float PadX { get; }

        /// <summary>How far a room's view has opened over the deck.</summary>
        float RoomShown { get; }
    }

    /// <summary>All that moves in them, to go on in a new world.</summary>
    public sealed class Snapshot
    {
        public float t, wt, mt;
        public float[] dx, dy, vx, vy, back, smoke;
    }

    /// <summary>How far the wave has moved sideways, and how fast the planet's air drags it on.</summary>
    public float Shift;
    [Unbuilt] public float DriftV { get; private set; }

    /// <param name="left">How many of them still stand.</param>
    [Unbuilt] public PollenRibbons(SceneObject parent, IDeck deck, int left) { }
    [Unbuilt] public void Tick(float dt) { }
    [Unbuilt] public void Destroy() { }

    /// <summary>How many are whole.</summary>
    [Unbuilt] public int Alive => 0;

    /// <summary>The lowest whole one, or -1.</summary>
    public int Lowest => Alive - 1;
    [Unbuilt] public float WaveT { get; private set; }
    [Unbuilt] public float Lift => 0;

    /// <summary>Whole, and not burning.</summary>
    [Unbuilt] public bool Live(int k) => false;
    [Unbuilt] public float CenterAt(int k, float x, float time) => 0;
    [Unbuilt] public float HalfAt(int k, float x, float time) => 0;
    [Unbuilt] public float Center(int k, float x) => 0;
    [Unbuilt] public float Underside(int k, float x) => 0;
    [Unbuilt] public float BendAt(float x) => 0;

    /// <summary>A rocket goes through and pushes the pollen aside.</summary>
    [Unbuilt] public void Pass(RocketBody body) { }

    /// <summary>This one holds the rocket's nose.</summary>
    [Unbuilt] public void Hold(int k) { }
    [Unbuilt] public void Burn(int k, float x) { }
    [Unbuilt] public Snapshot Save() => null;
    [Unbuilt] public void Load(Snapshot s) { }
}
