namespace Tarnwel;

/// <summary>
/// Inside a secret room all is shown as it was painted: neither the room nor its guests take the street's light. On whoever
/// passes the door that light fades.
/// </summary>
public sealed class SecretDrawn
{
    /// <summary>Seconds between two searches for pictures that were made lit by mistake.</summary>
    const float WATCH_EVERY = 1;

    static readonly int INDOORS_ID = Shaders.Id("_Indoors");

    [Party] static readonly List<Component> rooms = [];

    /// <summary>For each seat the material of whoever passes a door.</summary>
    [Lasting(Because.ASSET)] static readonly Material[] passing = new Material[Seat.MAX];

    /// <summary>For each seat the pictures that a room has made unlit, each with the material that it gets back.</summary>
    readonly List<(SpriteRenderer, Material)>[] body = [[], []], pack = [[], []];

    /// <summary>For each seat the guest whose pictures are in "body"; null while he isn't in a room.</summary>
    readonly PlayerBody[] bodyOf = new PlayerBody[Seat.MAX];

    /// <summary>For each seat the backpack whose pictures are in "pack"; null while it isn't in a room.</summary>
    readonly SceneObject[] packOf = new SceneObject[Seat.MAX];

    readonly List<SpriteRenderer> scratch = [];

    /// <summary>Real time at which rooms are next searched for pictures that were made lit by mistake.</summary>
    double watchAt;

    /// <summary>Called once by every room. All pictures in the room's object tree are checked from then on.</summary>
    public static void Watch(Component room) => rooms.Add(room);

    /// <summary>Marks a picture in a room's object tree as one that is seen outside the room.</summary>
    public static void Outside(SpriteRenderer sr) => sr.Object.GetOrAdd<OutsideMark>();

    public static bool TakesWorldLight(Material m) => m == World.LitMaterial || m.ReadsLight;

    /// <summary>Updates which guests are unlit. Called first in the world's late pass.</summary>
    public void Late(World w)
    {
        if (World.UnlitMaterial == null) return;
        if (Time.RealNow >= watchAt)
        {
            watchAt = Time.RealNow + WATCH_EVERY;
            foreach (var room in rooms)
                if (room.Lives() && room.Object.ActiveInTree) Check(room);
        }
        Apply(seat: 0, w.PlayerOf(seat: 0));
        Apply(seat: 1, Seat.Two ? w.PlayerOf(seat: 1) : null);
    }

    /// <summary>
    /// Takes the world's light off pictures inside a room, and reports them: each should have been made without it.
    /// </summary>
    void Check(Component room)
    {
        foreach (var sr in Pictures(room.Object))
        {
            if (sr.Material == null || !TakesWorldLight(sr.Material)) continue;
            if (sr.Object.GetAbove<OutsideMark>(inactiveToo: true) != null) continue;
            sr.Material = World.UnlitMaterial;
            Log.Error($"Секретка {room.GetType().Name}: рисунок «{sr.Object.Name}» брал свет улицы — переведён без света. " +
                "Вещь нутра рисуется материалом SpriteUnlit (SECRETS.md, «Внутри — как нарисовано»).");
        }
    }

    void Apply(int seat, PlayerBody b)
    {
        float entered = Secrets.SeatEnter(seat);
        var guest = b.Lives() && entered > 0 ? b : null;

        // A walker has its backpack with it. A pilot on foot may have left his in the hangar, which is a room too.
        var packRoot = ParkedWalker.WalkerOf(seat)?.pack?.Transform.Alive();
        var packIn = guest is Protagonist || ParkedWalker.Of(seat) is { InHangar: true } ? packRoot : null;

        if (packIn != packOf[seat]) GiveBack(pack[seat]);
        if (guest != bodyOf[seat]) GiveBack(body[seat]);
        var indoors = guest == null || entered >= 1 ? World.UnlitMaterial : Passing(seat, entered);
        var packIndoors = guest is Protagonist ? indoors : World.UnlitMaterial;
        Show(body[seat], indoors);
        Show(pack[seat], packIndoors);
        if (packIn != packOf[seat] && packIn != null) Unlight(packIn, except: null, pack[seat], packIndoors);
        if (guest != null) Unlight(guest.Object, packRoot, body[seat], indoors);
        (packOf[seat], bodyOf[seat]) = (packIn, guest);
    }

    /// <summary>Returns the material in which the street's light fades on a guest, set to how far he has entered.</summary>
    static Material Passing(int seat, float entered)
    {
        var material = passing[seat] = passing[seat].Alive() ?? new(Assets.Load<Material>("Materials/SpriteIndoors"));
        material.Values.Set(INDOORS_ID, Ease.Smooth(entered));
        return material;
    }

    /// <summary>Changes pictures from one of the two materials for indoors to the other.</summary>
    static void Show(List<(SpriteRenderer, Material)> switched, Material indoors)
    {
        foreach (var (sr, _) in switched)
            if (sr.Lives() && (sr.Material == World.UnlitMaterial || passing.Contains(sr.Material))) sr.Material = indoors;
    }

    void Unlight(SceneObject root, SceneObject except, List<(SpriteRenderer, Material)> switched, Material indoors)
    {
        foreach (var sr in Pictures(root))
        {
            if (sr.Material == null || sr.Material == indoors || !TakesWorldLight(sr.Material)) continue;
            if (Below(sr.Object, except)) continue;
            switched.Add((sr, sr.Material));
            sr.Material = indoors;
        }
    }

    static void GiveBack(List<(SpriteRenderer, Material)> switched)
    {
        foreach (var (sr, material) in switched)
            if (sr.Lives()) sr.Material = material;
        switched.Clear();
    }

    static bool Below(SceneObject o, SceneObject root) => o != null && (o == root || Below(o.Parent, root));

    List<SpriteRenderer> Pictures(SceneObject root)
    {
        scratch.Clear();
        root.GetAll(scratch, inactiveToo: true);
        return scratch;
    }
}
