namespace Tarnwel;

/// <summary>
/// "--scales": the great machines side by side in the world, to judge their size beside the hero and the height of the view.
/// He can get into them and drive, and the view widens to each one's own zoom.
/// </summary>
[NotSaved("стенд масштаба: ставит ключ запуска")]
public sealed partial class ScaleStand : Component
{
    /// <summary>
    /// Where the ground lies in a wide view: at the usual share of its height, at the usual depth, or so that the machine's middle
    /// is where the hero's usually is.
    /// </summary>
    public enum Ground { Third, Underground, Hero }

    const string TITAN = "titan", COLOSSUS = "colossus";

    /// <summary>
    /// Pixels: the gap between two machines, the hero's height, the colossus's height, and the way from its left edge to its x,
    /// which isn't the middle of its picture.
    /// </summary>
    const float GAP = 60, HERO_H = 54, COLOSSUS_H = 329, COLOSSUS_AT = 185;
    const int ORDER = 4750;

    /// <summary>
    /// Height of the usual view in pixels, and how much of it lies below the ground. Its middle is World.CAMERA_Y above the
    /// ground, so that number and these must change together.
    /// </summary>
    const float VIEW_1 = 360, BELOW_1 = 117;

    /// <summary>
    /// The row from left to right. Any other name would be a sheet's, shown as a mere picture. Kind: the machine whose zoom the
    /// view takes. Speed: pixels per second of a picture; the titan and the colossus don't use it.
    /// </summary>
    static readonly (string Name, string Kind, float Speed)[] ROW = [(TITAN, TITAN, 80), (COLOSSUS, COLOSSUS, 0)];

    /// <summary>The machine that the hero drives; null while he is outside.</summary>
    [Party] public static Machine Aboard;

    static ScaleStand I;

    /// <summary>True while the stand is in the world: then Rule places the ground in the view.</summary>
    public static bool Live => I.Lives();
    [Lasting(Because.STAND)] public static Ground Rule;

    /// <summary>Height in pixels of the body in the view: the hero's or a machine's.</summary>
    [Lasting(Because.STAND)] static float frameH = HERO_H;

    readonly List<Machine> machines = [];
    World w;

    /// <param name="fromX">World x of the row's left end.</param>
    public static void Spawn(World world, float fromX)
    {
        I = new SceneObject("ScaleStand", world.Stage).Add<ScaleStand>();
        I.w = world;
        I.Build(fromX);
        I.BuildPanel();
    }

    /// <summary>
    /// Whether a body is inside a machine, and so out of play. Both players ride in the colossus, only the first in another machine.
    /// </summary>
    public static bool Rides(PlayerBody hero) =>
        Aboard != null && hero.Lives() && (Aboard.Colossus.Lives() || hero == World.I.Alive()?.hero);

    /// <summary>
    /// Height of the eye above the ground, for a view of this height. In the usual view it is a tenth of the view above the
    /// hero's middle, and Ground.Hero keeps that for a machine.
    /// </summary>
    public static float EyeY(float view) => Rule switch
    {
        Ground.Third       => view * (0.5f - BELOW_1 / VIEW_1),
        Ground.Underground => view * 0.5f - BELOW_1,
        _                  => view * 0.1f + frameH * 0.5f,
    };

    void Build(float x)
    {
        foreach (var (name, kind, speed) in ROW)
        {
            var machine = name switch
            {
                TITAN    => BuildTitan(),
                COLOSSUS => BuildColossus(),
                _        => BuildPicture(name, speed),
            };
            if (machine == null) continue;
            machine.Kind = kind;
            machine.Root.Position = new(Maths.Round(x + (name == COLOSSUS ? COLOSSUS_AT : machine.Half)), 0);
            x += 2 * machine.Half + GAP;
            machines.Add(machine);
        }
    }

    Machine BuildTitan()
    {
        var rig = new SceneObject(TITAN, Object).Add<TitanRig>();
        rig.Init(ORDER);
        var torso = rig.LayerRenderer(TitanDamageData.TORSO);
        return new() { Root = rig.Object, Rig = rig, Spr = torso, Height = torso.Sprite?.Rect.H ?? 0 };
    }

    Machine BuildColossus()
    {
        var rig = new SceneObject(COLOSSUS, Object).Add<ColossusRig>();
        rig.Init(ORDER);
        return new() { Root = rig.Object, Colossus = rig, Spr = rig.Body, Height = COLOSSUS_H };
    }

    Machine BuildPicture(string sheet, float speed)
    {
        if (Tex.One(sheet) is not { } sprite) return null;
        var root = new SceneObject(sheet, Object);
        var picture = root.Add<SpriteRenderer>();
        (picture.Sprite, picture.Material, picture.Order) = (sprite, World.LitMaterial, ORDER);
        return new() { Root = root, Spr = picture, Height = sprite.Rect.H, Speed = speed };
    }

    protected override void OnFrame()
    {
        if (!w.Lives() || !w.hero.Lives()) return;
        UpdatePanel();
        Board();
        float dt = Time.Delta;
        EaseView(dt);
        foreach (var machine in machines)
            if (machine.Walks) Walk(machine, dt);
        if (Aboard is { Walks: false } picture) Slide(picture, dt);
    }

    void Walk(Machine machine, float dt)
    {
        bool driven = machine == Aboard;
        if (machine.Colossus.Lives()) (machine.Colossus.Manned, machine.Colossus.Elsewhere) = (driven, Aboard != null && !driven);
        float wanted = machine.Drive(driven ? Steering(machine) : 0, dt);
        if (wanted != 0)
        {
            float to = w.HoldX(machine.X + wanted);
            machine.Held(wanted, to - machine.X);
            machine.Root.Position = new(to, machine.Root.Position.Y);
        }
        machine.Facing = machine.RigFacing;
    }

    void Slide(Machine machine, float dt)
    {
        float axis = GameInput.Axis(withMouse: false);
        machine.Vx = axis * (machine.Speed > 0 ? machine.Speed : w.hero.CruiseSpeed * Math.Max(1, ZoomCore.Current));
        if (axis != 0) machine.Facing = Maths.Side(axis);
        machine.Spr.FlipX = machine.Facing < 0;
        machine.Root.Position = new(w.HoldX(machine.X + machine.Vx * dt), machine.Root.Position.Y);
    }

    /// <summary>Steering from −1 to 1. In the colossus, all who sit in it steer.</summary>
    static float Steering(Machine machine)
    {
        if (!machine.Colossus.Lives()) return GameInput.Axis(withMouse: false);
        float sum = 0;
        foreach (var seat in Seat.All)
            if (seat.Hero.Lives()) sum += seat.Input.Axis(withMouse: false);
        return Math.Clamp(sum, -1, 1);
    }

    protected override void OnGone()
    {
        // A zoom that was set by hand outlives the world, but the machine that needed this one doesn't.
        if (Aboard != null || moveT < 1) ZoomCore.ClearManual();
        (Aboard, frameH) = (null, HERO_H);
    }
}
