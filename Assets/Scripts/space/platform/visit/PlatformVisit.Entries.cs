namespace Tarnwel;

// The ways in which a stay begins.
public sealed partial class PlatformVisit
{
    /// <summary>
    /// Sorting orders, counted from the rocket's. O_HULL: the rooms from outside. O_GEAR: the hangar's gate, gangway and mast.
    /// O_BAY: the shuttle's bay. O_STEP, O_DECK: a visitor on the rocket's pad, and elsewhere outside. O_ROOMS: the dark over the
    /// world while a room's inside shows, but never below ROOMS_LEAST.
    /// </summary>
    const int O_HULL = -6, O_GEAR = -1, O_BAY = 1, O_STEP = 1, O_DECK = 6, O_ROOMS = 11;

    /// <summary>Lowest sorting order of the dark over the world, in front of which a room's inside is drawn.</summary>
    const int ROOMS_LEAST = 7213;

    /// <summary>Starts the stay of a player who has landed by rocket.</summary>
    public static PlatformVisit Begin(SceneObject parent, RocketBody body, OrbitalPlatform platform)
    {
        var v = Build(parent, body, platform, seat: 0);
        (v.noRocket, v.x, v.y) = (false, v.InsideX, v.HangarFloor);
        v.gear = new(body.Root, cmd: body.Module(1), RocketAssembly.CmdPlug, body.Order + O_GEAR);
        if (World.I.Alive() is { } w)
        {
            if (!w.PlatformVisited) GameStats.Mark("orbit_first");
            w.PlatformVisited = true;
        }
        v.Go(State.Opening, "ракета села, открываю ангар");

        // After a load the second player may stand on the deck already.
        v.LinkOther();
        return v;
    }

    /// <summary>Starts the stay of the second player, who leaves the rocket after the first.</summary>
    public static PlatformVisit Follow(SceneObject parent, RocketBody body, OrbitalPlatform platform, PlatformVisit lead)
    {
        var v = Build(parent, body, platform, seat: 1);
        (v.lead, lead.follower, v.gear) = (lead, v, lead.gear);
        (v.x, v.y, v.state) = (v.InsideX, v.HangarFloor, State.Aboard);
        return v;
    }

    /// <summary>Starts the stay of a player who wakes in a cryo pod.</summary>
    /// <param name="drop">Whether the player then goes straight down by shuttle.</param>
    public static PlatformVisit Wake(SceneObject parent, RocketBody body, OrbitalPlatform platform, int pod, bool drop, int seat)
    {
        var v = Build(parent, body, platform, seat);
        v.LieInPod(pod, drop);
        v.LinkOther();
        return v;
    }

    /// <summary>Puts a player on the deck at x, or at the lounge's door if x is NaN.</summary>
    public static PlatformVisit Resume(SceneObject parent, RocketBody body, OrbitalPlatform platform, float x, int seat)
    {
        var v = Build(parent, body, platform, seat);
        v.x = v.BesideOther(float.IsNaN(x) ? v.lounge.DoorX : Math.Clamp(x, v.MinX, v.MaxX));
        (v.y, v.zoomK, v.face, v.sr.Enabled, v.state) = (v.FloorAt(v.x), 1, 1, true, State.Free);
        v.LinkOther();
        if (seat == 0 && HoloDemo) v.SkipToHologram();
        return v;
    }

    /// <summary>Resumes a stay in the next biome's world: the player sits in the pod until it drops.</summary>
    /// <param name="loaderAt">Frame that the loading screen beside the shaft has reached.</param>
    public static PlatformVisit Prep(SceneObject parent, RocketBody body, OrbitalPlatform platform, float loaderAt)
    {
        var v = Build(parent, body, platform, seat: 0);
        v.bay.SnapPrep(loaderAt);
        v.SitDeep();
        v.podSit = v.zoomK = v.camK = 1;
        v.holoDone = v.prepBegun = v.departAsked = v.landing = true;
        v.state = State.Prep;
        v.Hold(on: true);
        v.LinkOther();
        return v;
    }

    /// <summary>
    /// Puts the second player straight into the first one's pod if that is on its way down; returns whether it was.
    /// </summary>
    public bool SitInPod()
    {
        if (!Follows || lead.state is not (>= State.PodDown and <= State.Dropped)) return false;
        SitDeep();
        state = State.Pod;
        return true;
    }

    /// <summary>Puts the visitor into the shuttle's pod at once, where he can't be seen.</summary>
    void SitDeep() => (x, y, vx, face, deepK, sr.Enabled) = (bay.PodX, bay.Sill, 0, 1, 1, false);

    static PlatformVisit Build(SceneObject parent, RocketBody body, OrbitalPlatform platform, int seat)
    {
        var go = new SceneObject(seat == 0 ? "PlatformVisit" : "PlatformVisit " + (seat + 1), parent);
        var v = go.Add<PlatformVisit>();
        all.Add(v);
        (v.body, v.platform, v.seat, v.noRocket) = (body, platform, seat, true);
        v.rooms = platform.Rooms(body.Order + O_HULL, Math.Max(body.Order + O_ROOMS, ROOMS_LEAST));
        (v.lounge, v.bay) = (v.rooms[0], platform.Bay(body.Order + O_BAY));
        v.sr = go.AddSprite("platform_astro", World.LitMaterial, body.Order + O_DECK, shown: false);
        v.LoadSheets();
        v.climbN = LadderFrames();
        OrbitView.Add(go);
        return v;
    }

    /// <summary>The other player's stay on this platform, if he has one.</summary>
    PlatformVisit Other => Of(1 - seat) is { } other && other.platform == platform ? other : null;

    void LinkOther()
    {
        if (Other is not { } other) return;
        var (first, second) = seat == 0 ? (this, other) : (other, this);
        if (first.Follower == null && !second.Follows) (first.follower, second.lead) = (second, first);
    }
}
