namespace Tarnwel;

// Sounds of a flight play at full volume for the player who watches it, without loss by distance. His seat matters only in a
// network game: two players at one computer hear the same.
public sealed partial class FlightCore
{
    /// <summary>Volume up to which nothing is heard.</summary>
    const float SILENT = 0.01f;

    /// <summary>
    /// Keeps the engine's sound going for this frame: a roar in dense air (density 1), and in space (0) what the hull carries.
    /// </summary>
    public static void EngineSound(object owner, float power, float density, int seat)
    {
        if (power <= SILENT) return;
        if (density > SILENT) AtEar(owner, "rocket_engine", power * density, seat);
        if (density < 1 - SILENT) AtEar(owner, "rocket_engine_space", power * (1 - density), seat);
    }

    /// <summary>Keeps a looped sound going for this frame. Without further calls it fades.</summary>
    public static void LoopSound(object owner, string id, float gain, int seat)
    {
        if (gain > SILENT) AtEar(owner, id, gain, seat);
    }

    /// <summary>
    /// Returns the owner of the sound of a player's fall, which thus goes on when ShuttleDrop takes over the pod from RocketFlight.
    /// </summary>
    public static Component FallOwner(int seat) =>
        seat > 0 && World.NetSolo && Seat.Second.Hero.Lives() ? Seat.Second.Hero : World.I;

    static void AtEar(object owner, string id, float gain, int seat)
    {
        if (World.I.Alive() is not { } world) return;
        var (x, y) = World.NetSolo ? (world.EarXOf(seat), world.LiftOf(seat)) : (world.ListenerX, World.ListenerY);
        Sfx.Hold(owner, id, x, Maths.Clamp01(gain), pitch: 1, y);
    }
}
