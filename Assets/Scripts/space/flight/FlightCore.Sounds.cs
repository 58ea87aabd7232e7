namespace Tarnwel;

// Sounds of a flight play at full volume for the seat that watches it, without loss by distance.
public sealed partial class FlightCore
{
    const float SILENT = 0.01f;

    /// <summary>The engine roars in the air; in space only the hull carries it.</summary>
    public static void EngineSound(object owner, float power, float density, int seat)
    {
        if (power <= SILENT) return;
        if (density > SILENT) AtEar(owner, "rocket_engine", power * density, seat);
        if (density < 1 - SILENT) AtEar(owner, "rocket_engine_space", power * (1 - density), seat);
    }

    /// <summary>To be asked for in every frame, or it fades.</summary>
    public static void LoopSound(object owner, string id, float gain, int seat)
    {
        if (gain > SILENT) AtEar(owner, id, gain, seat);
    }

    /// <summary>Who holds the sound of a seat's fall, so that it goes on from one scene into the next.</summary>
    public static Component FallOwner(int seat) =>
        seat > 0 && World.NetSolo && Seat.Second.Hero.Lives() ? Seat.Second.Hero : World.I;

    static void AtEar(object owner, string id, float gain, int seat)
    {
        if (World.I.Alive() is not { } world) return;
        var (x, y) = World.NetSolo ? (world.EarXOf(seat), world.LiftOf(seat)) : (world.ListenerX, World.CamLift);
        Sfx.Hold(owner, id, x, Maths.Clamp01(gain), 1, y);
    }
}
