namespace Tarnwel;

/// <summary>A yard with one outpost's parts in a pile. Its sheet shows the yard, and then the parts of <see cref="DepotPile"/>.</summary>
public sealed partial class OutpostDepot : Entity
{
    /// <summary>The frame that shows the yard's lamps.</summary>
    const int LAMPS = 2;

    [Party] public static readonly List<OutpostDepot> All = [];

    SortingGroup group;
    SpriteRenderer[] parts = [];

    /// <summary>
    /// For each frame of the sheet, whether its part lies in the pile. Always true for the frames that show the yard.
    /// </summary>
    bool[] inPile = [];

    /// <summary>For each frame, whether its part hangs on the crane, which brings new ones.</summary>
    bool[] riding = [];

    /// <summary>For each frame, whether a pair of drones is coming for its part.</summary>
    bool[] claimed = [];
    DepotCrane crane;

    /// <summary>Number of building sites that are fetching pieces.</summary>
    int holds;

    /// <summary>Whether a building site has found no free piece in this frame.</summary>
    bool hungry;

    public bool CraneBusy => crane.Lives() && crane.Running;

    /// <summary>Parent of the pieces. What hangs below it is sorted among them, by their frames.</summary>
    public SceneObject PileRoot => group.Object;
    public int PileOrder => Band + L_MAIN;

    public void Init(float x)
    {
        X = x;
        TakeBand(BAND_BUILDING, BUILDING_SLOTS);
        SetSheet(Tex.Frames("outpost_depot"));
        group = new SceneObject("pile", Object).Add<SortingGroup>();
        group.Order = PileOrder;
        (parts, inPile, riding, claimed) = (new SpriteRenderer[Frames], new bool[Frames], new bool[Frames], new bool[Frames]);
        for (int k = 0; k < Frames; k++) parts[k] = PileRoot.AddSprite("part", Pallor.Winter, k, Pictures[k]);
        if (Valid(LAMPS)) LightCore.Attach(parts[LAMPS], offset: 1, "outpost_depot");
        foreach (var piece in DepotPile.All)
            if (Valid(piece.Frame)) parts[piece.Frame].Color = new(piece.Tone, piece.Tone, piece.Tone);
        if (Frames > 0) PassSprite(parts[0]);
        Array.Fill(inPile, true);
        Measure();
        crane = DepotCrane.Make(this, PileOrder);
        All.Add(this);
    }

    /// <summary>The depot nearest to x; null if there is none.</summary>
    public static OutpostDepot Nearest(float x) => All.Where(depot => depot.Lives()).MinBy(depot => Math.Abs(depot.X - x));

    public override void SetBand(int band)
    {
        base.SetBand(band);
        Spr?.Order = 0;
        group.Order = PileOrder;
        crane.SetOrder(PileOrder);
    }

    public bool Has(int frame) => Valid(frame) && inPile[frame];

    /// <summary>Whether a piece can be fetched now: it is there, nobody has claimed it, and the crane rests.</summary>
    public bool Free(int frame) => Has(frame) && !claimed[frame] && !CraneBusy;

    /// <summary>Keeps a piece for whoever sets out for it, or gives it up again.</summary>
    public void Claim(int frame, bool on)
    {
        if (Valid(frame)) claimed[frame] = on;
    }

    public void Take(int frame)
    {
        if (!Valid(frame)) return;
        claimed[frame] = inPile[frame] = false;
        Show(frame);
    }

    /// <summary>Keeps the crane from restocking while a building site fetches pieces, unless the site finds none.</summary>
    public void Hold() => holds++;

    /// <summary>Takes one Hold back.</summary>
    public void Release() => holds = Math.Max(holds - 1, 0);

    /// <summary>Lets the crane restock in this frame in spite of a Hold, as a building site has found no piece.</summary>
    public void Hungry() => hungry = true;

    public OutpostDepotSave Capture() => new() { x = X, rise = Array.ConvertAll(inPile, there => there ? 1f : 0) };

    public void Restore(OutpostDepotSave s)
    {
        if (s.rise?.Length != inPile.Length) return;
        for (int k = 0; k < inPile.Length; k++)
        {
            inPile[k] = s.rise[k] >= 1;
            Show(k);
        }
    }

    protected override void OnFrame()
    {
        bool wanted = holds == 0 || hungry;
        hungry = false;

        // A new load would bury a claimed piece under others, for which perhaps nobody comes.
        if (!wanted || !crane.Lives() || crane.Running || !inPile.Contains(false) || claimed.Contains(true)) return;
        for (int k = 0; k < inPile.Length; k++) riding[k] = !inPile[k];
        crane.Begin();
    }

    protected override void OnLate()
    {
        if (!CraneBusy) return;
        for (int k = 0; k < riding.Length; k++)
        {
            if (!riding[k]) continue;
            if (crane.Landed) (riding[k], inPile[k]) = (false, true);
            Show(k);
        }
    }

    protected override void OnGone() => All.Remove(this);

    bool Valid(int frame) => frame >= 0 && frame < parts.Length;

    void Show(int k)
    {
        bool rides = riding[k] && CraneBusy;
        parts[k].Enabled = inPile[k] || rides;
        parts[k].Object.LocalPosition = new(0, rides ? crane.LoadY : 0);
    }
}
