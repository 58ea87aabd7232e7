using Tarnwel;

namespace Game.Tests.Save;

/// <summary>The public members and the pictures of things that a saved party leaves out on purpose.</summary>
static class Passing
{
    /// <summary>Class.Member, of the thing itself or of the class that declares it; a star is the rest of a name.</summary>
    public static readonly string[] MEMBERS =
    [
        // How a thing is drawn just now.
        "Entity.Band", "Entity.AntennaOrder", "Entity.IsFront", "Entity.OnFrontBand", "Entity.Frame*",
        "ChargeStation.SpillK", "World.Ambient", "World.fogK",

        // Where the camera looks.
        "World.camX", "World.CameraX", "World.ViewX", "World.SkyAnchorX", "World.SkyFrontX", "World.WeatherX",

        // About this run of the program.
        "World.Resumed", "World.Shown",
        "World.caravanDemo", "World.caravanTrip", "World.warlordDemo",

        // Robots come back standing on the ground, and are sent to work again.
        "Robot.Vx", "Robot.moving", "Robot.Top", "Robot.FeetY", "Robot.LineKey", "Robot.Inspect*", "Robot.TraceState",
        "Robot.speed", "Robot.AtWork", "Robot.working", "Robot.scared", "Robot.Aloft", "Robot.TreeBusy", "Robot.lift*",
        "TreeCore.Lift*", "TreeCore.PortalOpen", "TreeCore.Occupied",

        // Creatures too come back standing on the ground.
        "Enemy.Vx", "Enemy.facing", "Enemy.LastHarm", "Leech.InAir",

        // A warlord who is on no run comes back standing at his post.
        "Warlord.X", "Warlord.Doing", "Warlord.TraceState", "Warlord.Face", "Warlord.RunToPost",

        // An animal that was running from something grazes again, and has forgotten what it heard.
        "Grazer.Calm",

        // Read only by day, and each dawn sets it again.
        "World.SkyRedToday",

        // Waits in the second seat's record until somebody takes that seat.
        "World.parkedGrams",

        // The gate opens again by itself for who stands in front of the hangar.
        "Hq.gate", "Hq.Hangar*",

        // Gusts come and go within seconds.
        "Weather.Gust", "Weather.WindNow",
    ];

    /// <summary>Class/Part; a star stands for the rest of a name.</summary>
    static readonly string[] PICTURES =
    [
        // Rubble lies only where nothing else does, and finds come and go.
        "Backdrop/*",

        // The glow of a station that has just been full, and the eye of an orb between two shots.
        "ChargeStation/h*", "TurretOrb/eye_gray*",

        // What was waking or falling has done so.
        "Cave/sleep*", "Cave/root_sleep*", "Wall/sinking*",
    ];

    public static bool Is(string member) => MEMBERS.Any(name => Names(name, member));
    public static bool IsPicture(string part) => PICTURES.Any(name => Names(name, part));

    /// <summary>Whether an entry of these lists stands for a member or a part.</summary>
    public static bool Names(string name, string member) =>
        name.EndsWith('*') ? member.StartsWith(name[..^1], StringComparison.Ordinal) : member == name;

    /// <summary>
    /// Whether a thing's pictures change with each step that it takes. So do the world's, which are those of all things in it.
    /// </summary>
    public static bool Moves(Component thing) => thing is World or Robot or Enemy or Grazer or Camel;

    /// <summary>The dying are gone when the party goes on.</summary>
    public static bool IsDying(Component thing) => thing is Enemy { Hp: <= 0 } or Robot { Hp: <= 0 };
}
