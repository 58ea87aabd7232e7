namespace Tarnwel;

/// <summary>The pilot on foot. Each player in the game has one, unseen until he leaves his walker.</summary>
[NotSaved("где стоит пилот, пишет его возвращение к шагоходу (AstroEscape.Capture)")]
public sealed partial class Astronaut : PlayerBody, World.ICamTarget
{
    /// <summary>Size of the pilot in pixels.</summary>
    const float TALL = 17, WIDTH = 9, HALF = WIDTH / 2;

    /// <summary>Sorting orders of the first and the second player's pilot.</summary>
    const int ORDER = BAND_HERO + 8, SECOND_ORDER = BAND_HERO2 + 8;

    /// <summary>Sorting order in front of all buildings, and of what stands in BAND_FRONT.</summary>
    public const int FRONT_ORDER = BAND_PET - 1;

    /// <summary>Where the cone rises that carries a hint as a hologram, relative to his feet, with x along his facing.</summary>
    public static readonly Vector2 HoloPoint = new(1, 19);
    static readonly Vector2 HALO_AT = new(0, 9);
    static readonly Color HALO = new(1, 0.96f, 0.9f);

    [Party] static readonly Astronaut[] seats = new Astronaut[Seat.MAX];

    World w;
    SpriteRenderer sr;

    /// <summary>The first player's pilot.</summary>
    public static Astronaut I => Of(seat: 0);
    public static Astronaut Second => Of(seat: 1);
    public static Astronaut Of(int seat) => seat is >= 0 and < Seat.MAX ? seats[seat].Alive() : null;
    public static int OrderOf(int seat) => seat == 1 ? SECOND_ORDER : ORDER;

    /// <summary>Whether the first player's pilot is out of the walker.</summary>
    public static bool Active => I is { IsActive: true };

    /// <summary>Whether the first player's pilot is out but not to be seen: in a machine, a cabin or space, or dead.</summary>
    public static bool Hidden => I is { IsHidden: true };

    /// <summary>Whether the first player's pilot is out and can be seen.</summary>
    public static bool Out => I is { IsOut: true };

    public int SeatIndex { get; private set; }

    /// <summary>Like Active, Hidden and Out, but for this pilot.</summary>
    public bool IsActive { get; private set; }
    public bool IsHidden { get; private set; }
    public bool IsOut => IsActive && !IsHidden;

    public Protagonist Walker => ParkedWalker.WalkerOf(SeatIndex);
    public GameInput.Controls Ctl => Seat.All[SeatIndex].Input;
    public SpriteRenderer Picture => sr;

    /// <summary>Pixels that the player has gone on foot.</summary>
    public float DrivenPx => Walker?.AstroPx ?? 0;

    /// <summary>The pilot's body: he can climb into a machine that it touches.</summary>
    public Rect BoardRect => new(X - HALF, Pos.Y, WIDTH, TALL);

    public static Astronaut Make(World world, int seat)
    {
        var pilot = seats[seat] =
            new SceneObject(seat == 0 ? "Astronaut" : $"Astronaut {seat + 1}", world.Stage).Add<Astronaut>();
        (pilot.w, pilot.SeatIndex) = (world, seat);
        pilot.Repaint();
        pilot.sr = pilot.Object.AddSprite("sprite", World.LitMaterial, OrderOf(seat), shown: false);
        // He has a glow around him, but no headlight.
        LightCore.HeroLights(pilot.Object, HALO_AT, HALO_AT, HALO, HALO,
            beamOn: static () => false, haloOn: () => pilot.IsOut, () => seat, out _, out _);
        // A world begins with the walker's zoom.
        if (seat == 0 && ZoomCore.ModeKey is ZoomCore.Astro or ZoomCore.Wreck) ZoomCore.SetMode(ZoomCore.Walker, zoomOut: 1);
        return pilot;
    }

    /// <summary>Lets the pilot enter the scene: he leaves his walker, but is still hidden.</summary>
    public void Enter()
    {
        if (Walker is { } walker)
        {
            if (!IsActive) Place(walker.X, walker.Facing);
            walker.Vacate();
        }
        (held, IsActive) = (false, true);
        Hide();
    }

    public void Place(float x, int face) => (X, Vx, Facing) = (x, 0, Maths.Side(face));

    /// <summary>Shows the pilot on the ground and lets the player steer him.</summary>
    public void Free(float x, int face)
    {
        if (!IsActive) Enter();
        Place(x, face);
        (IsHidden, held, lastX) = (false, false, float.NaN);
    }

    /// <summary>
    /// Draws him in front of the street's buildings and robots until he boards, for a player who hasn't seen him walk behind
    /// them: he has just landed, or come back to a saved party.
    /// </summary>
    public void DrawInFront() => sr.Order = FRONT_ORDER;

    public void Hide()
    {
        StopWalk();
        (IsHidden, Vx) = (true, 0);
    }

    /// <summary>Takes the pilot out of the player's hands until he walks free again.</summary>
    public void Hold() => (held, Vx) = (true, 0);

    /// <summary>Ends the pilot's time outside the walker. The object stays for the next time.</summary>
    public void Gone()
    {
        StopWalk();
        (IsActive, IsHidden, Vx, sr.Enabled, sr.Order) = (false, false, 0, false, OrderOf(SeatIndex));
        w.ClearViewTarget(this);
        w.SetSeatZoom(SeatIndex, ZoomCore.Astro, zoom: 0);
    }

    /// <summary>Puts the pilot back into his walker, which goes on at this place.</summary>
    public void Board(float x, int face)
    {
        Gone();
        Walker?.Board(x, face);
    }

    protected override void OnGone()
    {
        if (seats[SeatIndex] == this) seats[SeatIndex] = null;
        w.Alive()?.ClearViewTarget(this);
    }
}
