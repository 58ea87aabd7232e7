namespace Tarnwel;

/// <summary>
/// A pilot out of the walker: he climbs out, walks free, and climbs into this walker, another one or the titan. Meanwhile a
/// <see cref="ParkedWalker"/> stands for the real walker, which shows only when it comes to him by itself, and a
/// <see cref="WalkerCabin"/> draws the climbing.
/// </summary>
public sealed partial class AstroEscape : Component
{
    /// <summary>
    /// Wait: he is in the head of a wrecked titan until it lies still. Crawl: he crawls out of it. Free: his player steers him.
    /// ToLadder: he goes to the foot of his walker. Board: he climbs in. Stow: he sits, and the cabin closes over him. Dead: he
    /// was killed on foot. Resume: a saved pilot is still to be put back. Exit: he climbs out of his walker. TitanIn: TitanSwap
    /// leads him to the titan and in. ToTarget: he goes to another walker, which he takes.
    /// </summary>
    public enum Phase { Wait, Crawl, Free, ToLadder, Board, Stow, Dead, Resume, Exit, TitanIn, ToTarget }

    const string TRACE = "космонавт";

    [Party] static readonly AstroEscape[] seats = new AstroEscape[Seat.MAX];

    World w;
    int seat;
    Phase phase;

    /// <summary>Seconds in this phase.</summary>
    float t;

    /// <summary>The picture that stands for his empty walker. Walker is the real one.</summary>
    ParkedWalker walker;

    /// <summary>Picture of the pilot while he crawls or dies.</summary>
    SpriteRenderer fx;

    /// <summary>The first player's pilot while he is on foot or climbs out or in; null while he sits in a whole machine.</summary>
    public static AstroEscape I => Of(seat: 0);
    public static AstroEscape Of(int seat) => seat is >= 0 and < Seat.MAX ? seats[seat].Alive() : null;

    public Phase Now => phase;

    /// <summary>Whether the pilot walks free, or to his own walker; false on the way to another one.</summary>
    public bool Out => phase is Phase.Free or Phase.ToLadder;

    Protagonist Walker => ParkedWalker.WalkerOf(seat);
    WalkerKind Kind => Walker?.Kind ?? WalkerKind.Legs;

    /// <summary>The pilot himself.</summary>
    Astronaut A => Astronaut.Of(seat);
    GameInput.Controls Ctl => Seat.All[seat].Input;

    /// <summary>Index of the player's colour in <see cref="Seat.GLASS"/>.</summary>
    int Glass => Seat.All[seat].Glass;

    /// <summary>Seconds until the climb is over; NaN when the pilot isn't climbing.</summary>
    float TransferLeft => phase switch
    {
        Phase.Board => Math.Max(0, cabin.BoardTime - t),
        Phase.Exit => Math.Max(0, cabin.ExitTime - t),
        _ => float.NaN,
    };

    static AstroEscape New(World w, int seat, Phase phase)
    {
        Of(seat)?.Object.DiscardNow();
        var escape = seats[seat] =
            new SceneObject(seat == 0 ? "AstroEscape" : $"AstroEscape {seat + 1}", w.Stage).Add<AstroEscape>();
        (escape.w, escape.seat, escape.phase) = (w, seat, phase);
        escape.fx = escape.Object.AddSprite("astro_fx", World.LitMaterial, Astronaut.OrderOf(seat), shown: false);
        escape.MakeCabin();
        return escape;
    }

    void Go(Phase next) => (phase, t) = (next, 0);

    protected override void OnFrame()
    {
        if (!w.Lives() || Walker == null || A == null)
        {
            // A saved pilot waits until his seat has its walker.
            if (!w.Lives() || phase != Phase.Resume) Object.Discard();
            return;
        }
        DressCabin();
        t += Time.Delta;
        FinishExits(Time.Delta);
        if (phase is (Phase.ToLadder or Phase.Board or Phase.Stow or Phase.Exit or Phase.ToTarget) && !walker.Lives())
        {
            // Another scene has taken the walker away, and the pilot with it.
            Object.Discard();
            return;
        }
        if (phase is Phase.ToLadder or Phase.Board or Phase.Stow or Phase.Exit)
            w.ClaimTransfer(walker.X, TransferLeft, phase == Phase.Exit ? GameConfig.I.camera.astroZoom : 1, seat);
        Step();
    }

    void Step()
    {
        switch (phase)
        {
            case Phase.Wait when !head.Lives(): Release(A.X, A.Facing); break;
            case Phase.Crawl: CrawlStep(); break;
            case Phase.Free: FreeStep(); break;
            case Phase.ToLadder when A.Arrived: Climb(); break;
            case Phase.Board: BoardStep(); break;
            case Phase.Stow: StowStep(); break;
            case Phase.Dead: DeathStep(); break;
            case Phase.Resume: ResumeStep(); break;
            case Phase.Exit: ExitStep(); break;
            case Phase.ToTarget: CrossStep(); break;
        }
    }

    /// <summary>Lets the player steer the pilot from here on.</summary>
    void Release(float x, int face)
    {
        Go(Phase.Free);
        A.Free(x, face);
        Log.Info($"Космонавт: на ногах в x={Whole(x)}, до шагохода {Whole(walker.Lives() ? Math.Abs(walker.X - x) : 0)}");
        GameTrace.Ev(TRACE, $"на ногах x={Whole(x)}");
    }

    static int Whole(float x) => Maths.RoundInt(x);

    protected override void OnGone()
    {
        if (walker.Lives()) cabin?.Hide(walker.Spot);
        if (seats[seat] == this) seats[seat] = null;
    }
}
