namespace Tarnwel;

/// <summary>
/// A walker without an owner, which only a launch key puts there. A hero who takes it leaves his own behind, which is the spare
/// one from then on.
/// </summary>
public sealed class SpareWalker : Component
{
    /// <summary>Sorting orders by which it stands behind the first player's parked walker.</summary>
    const int BEHIND = 32;
    const int NOBODY = -1;

    [Party] static readonly List<SpareWalker> live = [];

    /// <summary>The walker's picture, and the pale layer over it while it invites.</summary>
    SpriteRenderer sr, veil;

    /// <summary>Number of the seat whose hero, and then his pilot on foot, is on the way to this walker.</summary>
    int coming = NOBODY;

    /// <summary>
    /// Returns the picture on which this walker's cabin is still closing, which is seen in its place; null when the cabin is
    /// shut. The field itself is null from then on, and for a walker that nobody has left here.
    /// </summary>
    Func<SpriteRenderer> closing;

    public WalkerKind Kind { get; private set; }
    public int Face { get; private set; } = 1;
    public float X => Object.Position.X;
    public SpriteRenderer Picture => sr;

    public static SpareWalker Spawn(World w, WalkerKind kind, float x, int face)
    {
        var spare = new SceneObject("SpareWalker " + kind.Id, w.Stage).Add<SpareWalker>();
        spare.sr = spare.Object.Add<SpriteRenderer>();
        (spare.sr.Material, spare.sr.Order) = (World.LitMaterial, ParkedWalker.OrderOf(seat: 0) - BEHIND);
        spare.Become(kind, x, face, closing: null);
        live.Add(spare);
        return spare;
    }

    /// <summary>Turns this walker into the one that a hero has left here.</summary>
    public void Become(WalkerKind kind, float x, int face, Func<SpriteRenderer> closing)
    {
        (this.closing, Kind, Face, coming) = (closing, kind, Maths.Side(face), NOBODY);
        Object.Position = new(Maths.Round(x), 0);
        (sr.Sprite, sr.FlipX) = (Tex.One(kind.Sheet.Board), Face * kind.Sheet.BoardFace < 0);
        sr.Enabled = closing?.Invoke() == null;
    }

    protected override void OnFrame()
    {
        if (World.I.Alive() is not { } w || !sr.Lives()) return;
        if (closing != null)
        {
            sr.Enabled = closing() == null;
            if (!sr.Enabled) return;
            closing = null;
        }
        if (BoardZone.Shown) BoardZone.Draw(BoardZone.Of(sr));
        if (!Tick(w, seat: 0) && !Tick(w, seat: 1)) WalkerInvite.Hide(ref veil, sr);
    }

    /// <summary>Lets the seat's hero change into this walker. Returns whether he is invited or on his way.</summary>
    bool Tick(World w, int seat)
    {
        if (ParkedWalker.WalkerOf(seat) is not { } hero)
        {
            if (coming == seat) coming = NOBODY;
            return false;
        }
        if (coming == seat) return Meet(w, seat, hero);
        if (coming != NOBODY || !FreeToChange(hero, seat) || BoardZone.Of(hero.Picture) is not { } zone || !Nearest(zone))
            return false;

        WalkerInvite.Show(ref veil, sr, Kind);
        var controls = Seat.All[seat].Input;
        if (Halt.SeatInputBlocked(seat) || !controls.Pressed(GameInput.Command.Up)) return true;
        controls.EatEnter();
        WalkerInvite.Hide(ref veil, sr);
        coming = seat;
        hero.Hold(on: true);
        hero.AutoTo = WalkerTransfer.Spot(hero.Kind, Kind, X, Face);
        Log.Info($"Пересадка в свободный шагоход «{Kind.Id}»: свой встаёт лицом к лицу");
        return true;
    }

    static bool FreeToChange(Protagonist hero, int seat) =>
        hero is { Machine: true, Held: false, InCutscene: false, Aboard: false }
            && AstroEscape.Of(seat) == null && World.InWorld(seat);

    /// <summary>Whether this walker, of all spare ones that touch the hero's zone, stands nearest to the zone's middle.</summary>
    bool Nearest(Rect zone)
    {
        if (!BoardZone.Touch(zone, BoardZone.Of(sr))) return false;
        float middle = zone.Center.X;
        foreach (var other in live)
        {
            if (other == this || other.coming != NOBODY || !BoardZone.Touch(zone, BoardZone.Of(other.sr))) continue;
            if (Math.Abs(middle - other.X) < Math.Abs(middle - X)) return false;
        }
        return true;
    }

    /// <summary>
    /// Waits until the hero's own walker stands in front of this one, lets the pilot out of it, and waits until he has come over.
    /// Returns false if the hero no longer comes.
    /// </summary>
    bool Meet(World w, int seat, Protagonist hero)
    {
        if (AstroEscape.Of(seat) is { Crossing: true }) return true;
        if (!hero.Held || hero.Vacant)
        {
            coming = NOBODY;
            return false;
        }
        if (!float.IsNaN(hero.AutoTo) && !hero.AutoArrived) return true;
        hero.Facing = X >= hero.X ? 1 : -1;
        AstroEscape.ExitToSpare(w, seat, this);
        return true;
    }

    protected override void OnGone() => live.Remove(this);
}
