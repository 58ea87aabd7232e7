namespace Tarnwel;

/// <summary>The empty walker that waits while its pilot is on foot: one flat picture, with the backpack riding on it.</summary>
[RunOrder(-50)]
public sealed class ParkedWalker : Component
{
    /// <summary>Places in the drawing order of the first and the second player's parked walker.</summary>
    const int ORDER = Entity.BAND_HERO + 2, SECOND_ORDER = Entity.BAND_HERO2 + 2;

    /// <summary>For each seat its parked walker; null while there is none.</summary>
    [Party] static readonly ParkedWalker[] seats = new ParkedWalker[Seat.MAX];

    SpriteRenderer sr;
    int seat;
    bool inHangar;

    /// <summary>What Calm was when last looked at. It changes with the walker's kind and with the colour of its glass.</summary>
    Sprite lastCalm;

    /// <summary>Seconds of stepping in place; −1 while it stands.</summary>
    float tapT = -1;

    /// <summary>The first player's parked walker; null without one.</summary>
    public static ParkedWalker I => Of(seat: 0);
    public static ParkedWalker Of(int seat) => seat is >= 0 and < Seat.MAX ? seats[seat].Alive() : null;
    public static int OrderOf(int seat) => seat == 1 ? SECOND_ORDER : ORDER;

    /// <summary>The seat's real walker, for which the picture stands.</summary>
    public static Protagonist WalkerOf(int seat) =>
        World.I.Lives() ? (seat == 0 ? World.I.hero : Seat.Second.Hero).Alive() : null;

    public float X => Object.Position.X;

    /// <summary>Side to which the walker looks: −1 is left, 1 is right.</summary>
    public int Face { get; private set; } = -1;
    public SpriteRenderer Sprite => sr;
    public WalkerSheet Drawing => (WalkerOf(seat)?.Kind ?? WalkerKind.Legs).Sheet;

    /// <summary>Number in Seat.GLASS of the colour of its cabin's glass.</summary>
    public int Glass => Seat.All[seat].Glass;
    public WalkerCabin.Spot Spot => new(sr, X, Face, inHangar);

    /// <summary>Whether the walker is in the hangar. There it is hidden, until the hangar shows it to those inside.</summary>
    public bool InHangar
    {
        get => inHangar;
        set
        {
            inHangar = value;
            if (value) sr.Enabled = false;
        }
    }

    /// <summary>Makes a seat's parked walker, or moves the one that there is; it is outside the hangar then.</summary>
    public static ParkedWalker Show(World w, float x, int face) => Show(w, seat: 0, x, face);

    public static ParkedWalker Show(World w, int seat, float x, int face)
    {
        var parked = seats[seat] = Of(seat) ?? Make(w, seat);
        parked.Object.Position = new(Maths.Round(x), 0);
        parked.Face = Maths.Side(face);
        parked.lastCalm = parked.Calm;
        if (parked.tapT < 0) parked.sr.Sprite = parked.lastCalm;
        parked.sr.FlipX = parked.Mirrored;
        (parked.sr.Enabled, parked.sr.Order, parked.inHangar) = (true, OrderOf(seat), false);
        return parked;
    }

    static ParkedWalker Make(World w, int seat)
    {
        var parked = new SceneObject(seat == 0 ? "ParkedWalker" : $"ParkedWalker {seat + 1}", w.Stage).Add<ParkedWalker>();
        parked.seat = seat;
        parked.sr = parked.Object.Add<SpriteRenderer>();
        parked.sr.Material = World.LitMaterial;
        PackSaddle.Register(parked.sr, WalkerOf(seat));
        return parked;
    }

    /// <summary>Destroys a seat's parked walker; Show makes another.</summary>
    public static void Hide() => Hide(seat: 0);

    public static void Hide(int seat)
    {
        if (Of(seat) is not { } parked) return;
        parked.Object.Discard();
        seats[seat] = null;
    }

    /// <summary>Lets the walker tap its feet once.</summary>
    public void StepInPlace()
    {
        if (GlassPaint.Frame(Drawing.Tap, 0, Glass) is not { } first) return;
        (tapT, sr.Sprite, sr.FlipX) = (0, first, Face < 0);
    }

    public void Tint(Color c) => sr.Color = c;

    bool Mirrored => Face * Drawing.BoardFace < 0;

    /// <summary>The picture of the walker as it is now, at rest and with its cabin shut.</summary>
    Sprite Calm => GlassPaint.Frame(Drawing.Board, 0, Glass);

    protected override void OnFrame()
    {
        if (BoardZone.Shown) BoardZone.Draw(BoardZone.Of(sr));
        if (tapT >= 0) Tap();
        else if (lastCalm != Calm)
        {
            if (sr.Sprite == lastCalm) (sr.Sprite, sr.FlipX) = (Calm, Mirrored);
            lastCalm = Calm;
        }
    }

    /// <summary>Plays the steps in place, and then lets the walker stand again.</summary>
    void Tap()
    {
        tapT += Time.Delta;
        int frame = (int)(tapT * Protagonist.TAP_FPS);
        if (frame < Tex.Frames(Drawing.Tap).Length)
        {
            sr.Sprite = GlassPaint.Frame(Drawing.Tap, frame, Glass);
            return;
        }
        // The last frames of the steps may stand further ahead.
        Object.Position += new Vector2(Face * Drawing.TapAhead, 0);
        (tapT, sr.Sprite, sr.FlipX) = (-1, lastCalm = Calm, Mirrored);
    }

    protected override void OnGone()
    {
        if (seats[seat] == this) seats[seat] = null;
    }
}
