namespace Tarnwel;

// Where the players hear from.
public partial class World
{
    /// <summary>
    /// True in a network game, in which each of two machines shows only the view of its own seat, and plays its sounds.
    /// </summary>
    public static bool NetSolo => Lockstep.On && Lockstep.Pair;

    /// <summary>Number of the seat (the player's place, 0 or 1) that belongs to this machine.</summary>
    public static int OwnSeat => NetSolo ? Lockstep.LocalSeat : 0;

    /// <summary>
    /// World x from which the first player hears. Once the party is lost, in the inspector, and on a test stand without him, that
    /// is what his view shows.
    /// </summary>
    public float ListenerX
    {
        get
        {
            if (GameOver || Cheats.Inspect && InspectAt.HasValue || HeroOffStand || RaidRange.On) return V.camX;
            if (TitanField.SeatIn(0)) return TitanField.I.TitanX;
            if (CamTarget.Lives()) return CamTarget.CamX;
            return (Player.Alive() ?? hero.Alive())?.X ?? V.camX;
        }
    }

    /// <summary>Height from which the first player hears sounds of the orbit: pixels by which his view is above the ground.</summary>
    public static float ListenerY => CamLift;

    /// <summary>
    /// Height of a seat's ear. Sounds of the ground are heard from the height of the sky that the view shows, those of the orbit
    /// from the view's own height.
    /// </summary>
    public float EarY(int seat, bool orbit) => orbit ? LiftOf(seat) : SkyOf(seat);

    /// <summary>World x from which the second player hears.</summary>
    /// <param name="h">His walker.</param>
    public float SecondEarX(Protagonist h)
    {
        if (GameOver) return views[1].camX;
        if (TitanField.SeatIn(1)) return TitanField.I.TitanX;
        if (views[1].target.Lives()) return views[1].target.CamX;
        return (SecondPlayer.Alive() ?? h).X;
    }

    /// <summary>World x from which a seat's player hears; that of the first one while there is no second.</summary>
    public float EarXOf(int seat) => seat == 1 && Seat.Second.Hero.Lives() ? SecondEarX(Seat.Second.Hero) : ListenerX;
    public float OwnEarX => EarXOf(OwnSeat);

    /// <summary>
    /// The x at which rain and wind are heard: the middle of this machine's view; of two views, the one nearer to the ground
    /// counts. Two players at one screen may share a picture whose middle lies between them, so that the rain would jump from
    /// side to side as they walk. There the x counts that the player's view would have if he were alone.
    /// </summary>
    public float WeatherX
    {
        get
        {
            int seat = NetSolo ? OwnSeat : Seat.Two && SkyOf(seat: 1) < SkyOf(seat: 0) ? 1 : 0;
            if (!NetSolo && Views > 1) return InspectViewX(seat);
            return ShownView(seat).Cam.Alive()?.Object.Position.X ?? 0;
        }
    }

    /// <summary>
    /// The x of the ear that is nearest to a sound, but in a network game always that of this machine's player. "second" tells
    /// whether it is the second player's.
    /// </summary>
    public float EarFor(float x, out bool second) => EarFor(x, y: float.NaN, orbit: false, out second, out _);

    /// <param name="y">Height of the sound; NaN when only x counts.</param>
    /// <param name="orbit">Whether it is a sound of the orbit; see <see cref="EarY"/>.</param>
    /// <param name="earY">Height of the ear that is returned.</param>
    public float EarFor(float x, float y, bool orbit, out bool second, out float earY)
    {
        if (NetSolo) return NetEarFor(orbit, out second, out earY);
        second = false;
        float ear = ListenerX;
        earY = EarY(seat: 0, orbit);
        var other = Seat.Second.Hero;
        if (!other.Lives() || Cheats.Inspect && InspectAt.HasValue) return ear;

        float otherX = SecondEarX(other), otherY = EarY(seat: 1, orbit);
        if (EarDist(x, y, otherX, otherY) >= EarDist(x, y, ear, earY)) return ear;
        (second, earY) = (true, otherY);
        return otherX;
    }

    float NetEarFor(bool orbit, out bool second, out float earY)
    {
        second = OwnSeat == 1 && Seat.Second.Hero.Lives();
        earY = EarY(second ? 1 : 0, orbit);
        return OwnEarX;
    }

    /// <summary>The square of the distance from a sound to an ear.</summary>
    static float EarDist(float x, float y, float earX, float earY)
    {
        float dx = x - earX, dy = float.IsNaN(y) ? 0 : y - earY;
        return dx * dx + dy * dy;
    }

    /// <summary>
    /// True in the first frames of a party that was saved in orbit. It begins on the ground, which nobody may hear, and is then taken
    /// up again.
    /// </summary>
    public static bool EarthAway => I.Lives() && I.aloftResume > 0;

    /// <summary>
    /// True while everybody is in space, where nothing on the ground shakes the first view; sounds don't depend on this. False
    /// for what happens in orbit itself.
    /// </summary>
    public static bool GroundMuted
    {
        get
        {
            if (InOrbitScope) return false;
            bool up = LightCore.SpaceK > 0.5f || EarthAway || FlightCover.Active;
            return up && (!Seat.Two || I.Lives() && I.views[1].spaceK > 0.5f);
        }
    }
}
