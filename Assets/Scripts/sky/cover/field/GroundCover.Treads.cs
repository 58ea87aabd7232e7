namespace Tarnwel;

// Whatever walks through the cover pushes a wedge of it along: most of that is packed down, the rest heaps up or flies.
public partial class GroundCover
{
    /// <summary>Pixels: a longer move in one frame is a jump, which leaves no track.</summary>
    protected const float LEAP = 50;

    /// <summary>Columns that a step pushes, and columns that the heap in front of it covers.</summary>
    protected const int PUSH_WIDTH = 12, HEAP_WIDTH = 10;

    /// <summary>Pixels of a move that push the cover in one go: a part of the wedge, so that each column meets all of it.</summary>
    const float PUSH_STEP = PUSH_WIDTH / 4f;

    /// <summary>Height that no step can lower any further.</summary>
    const float PACK = 0.6f;

    /// <summary>Share of the pushed cover that stays loose; the rest is packed down.</summary>
    const float KEEP = 0.3f;

    /// <summary>Share of the loose cover that flies as clods; the rest heaps up.</summary>
    const float FLYING_SHARE = 0.3f;

    /// <summary>Weight of a step as a multiple of a walker's: of a creature, an animal or a pilot on foot, and of the titan.</summary>
    const float TREAD_BEAST = 0.6f, TREAD_TITAN = 1.7f;

    /// <summary>Half widths in pixels of a walker, a grazing animal, a small figure and a toe of the titan.</summary>
    protected const float WALKER_HALF = 14, GRAZER_HALF = 15, SMALL_HALF = 4, TOE_HALF = 6;

    /// <summary>Pixels from the titan's middle to the place where its toes come down.</summary>
    protected const float TOE_REACH = 46;

    /// <summary>Pixels per second squared at which clods fall.</summary>
    protected const float GRAVITY = 140;

    /// <summary>Amount of cover that makes a clod.</summary>
    const float CLOD_SIZE = 0.4f;

    /// <summary>Frames after which things that are gone are forgotten: lastX keeps whole creatures in memory.</summary>
    const int FORGET_EVERY = 10 * 60;

    /// <summary>World x of each thing that walks, from when <see cref="Moved"/> was last asked about it.</summary>
    readonly Dictionary<Component, float> lastX = [];

    /// <summary>
    /// The titan's toes: place (NaN until the titan has come), place where the swing began, and whether the toe swings.
    /// </summary>
    readonly (float X, float From, bool Swings)[] toes = [(float.NaN, 0, false), (float.NaN, 0, false)];

    /// <summary>Loose cover that will fly with the next clod.</summary>
    float clod;

    // Called in every frame for each robot and each walker, also far from all views: there robots still clear some snow.
    protected abstract void Walk(Robot robot, float tread);
    protected virtual void Walk(Protagonist walker, float tread) => Push(walker, WALKER_HALF, tread);

    /// <summary>Throws a clod from x, and returns the x at which it comes down.</summary>
    protected abstract float ThrowClod(float x, Vector2 speed, float life);

    /// <summary>Called when a column has been stirred up, "by" 0 to 1.</summary>
    protected virtual void Stir(int column, float by) { }

    /// <summary>Lets everything that walks push the cover.</summary>
    /// <param name="tread">The share of a column that a walker pushes away as it passes.</param>
    protected void Tread(float tread)
    {
        float light = TREAD_BEAST * tread;
        foreach (var enemy in world.Enemies)
            if (enemy.IsOn() && IsAwake(enemy.X) && !enemy.Flies) Push(enemy, Math.Max(SMALL_HALF, enemy.Width / 2), light);
        foreach (var robot in world.Robots)
        {
            if (!robot.IsOn()) continue;
            if (robot.FeetY <= 0) Walk(robot, tread);
            // Above the ground it only notes where the robot is, so that its way there doesn't count once it is down again.
            else Moved(robot, LEAP);
        }
        foreach (var turret in world.Turrets)
            if (turret.IsOn() && turret.OnWheels >= 1 && IsAwake(turret.X)) Push(turret, Turret.TANK_NOSE, tread);
        if (world.fauna.Lives())
            foreach (var beast in world.fauna.Beasts)
                if (beast.IsOn() && IsAwake(beast.X)) Push(beast, GRAZER_HALF, light);
        foreach (var seat in Seat.All)
        {
            if (!seat.Hero.IsOn() || seat.Hero.Aboard || RocketDock.Carries(seat.Index)) continue;
            // Whoever comes up from a portal already walks about, although InWorld still says that he is away.
            var trip = OutpostTrip.Of(seat.Index);
            if (trip?.Puppet is { } creature) Push(seat.Hero, Math.Max(SMALL_HALF, creature.HalfWidth), light);
            else if (World.InWorld(seat.Index) || trip is { Doing: OutpostTrip.Step.Rise }) Walk(seat.Hero, tread);
        }
        for (int seat = 0; seat < Seat.MAX; seat++)
            if (Astronaut.Of(seat) is { IsActive: true } pilot && pilot.IsOn() && World.InWorld(seat))
                Push(pilot, SMALL_HALF, light);
        if (TitanField.I.IsOn()) TitanToes(TitanField.I, Math.Min(0.9f, TREAD_TITAN * tread));
        if (Time.Frame % FORGET_EVERY != 0) return;
        foreach (var (thing, _) in lastX)
            if (!thing.Lives()) lastX.Remove(thing);
    }

    /// <summary>Returns the pixels that a thing has moved since the last call; 0 for a jump, which is a move longer than leap.</summary>
    protected float Moved(Entity thing, float leap)
    {
        float x = thing.X, dx = lastX.TryGetValue(thing, out float was) ? x - was : 0;
        lastX[thing] = x;
        return Math.Abs(dx) < 0.01f || Math.Abs(dx) > leap ? 0 : dx;
    }

    protected void Push(Entity thing, float halfWidth, float tread) => Shove(thing.X, Moved(thing, LEAP), halfWidth, tread);

    /// <summary>
    /// Pushes the cover with the titan's toes. Each foot stands for half a cycle and swings for the other half.
    /// </summary>
    void TitanToes(TitanField titan, float tread)
    {
        var rig = titan.Rig.Alive();
        float goal = titan.X + TOE_REACH * (rig?.Facing ?? 1);

        // Progress of the walk cycle, 0 to 1; −1 while the titan stands.
        float phase = rig?.WalkPhase ?? -1;
        for (int i = 0; i < toes.Length; i++)
        {
            ref var toe = ref toes[i];
            float was = toe.X, swing = 2 * Maths.Repeat(phase + 0.5f * i, 1) - 1;
            if (phase < 0 || float.IsNaN(was)) (toe.X, toe.Swings) = (goal, false);
            else if (swing < 0) toe.Swings = false;
            else
            {
                if (!toe.Swings) (toe.From, toe.Swings) = (was, true);
                toe.X = Maths.Smooth(toe.From, goal, swing);
            }
            if (!float.IsNaN(was)) Shove(toe.X, toe.X - was, TOE_HALF, tread);
        }
    }

    /// <summary>Pushes the cover in front of something that has moved by dx pixels.</summary>
    void Shove(float x, float dx, float halfWidth, float tread)
    {
        if (tread <= 0 || Math.Abs(dx) is < 0.01f or > LEAP) return;
        // In a long frame a quick thing moves farther than the wedge is long: in one go it would leave ridges between its pushes.
        int steps = Maths.CeilInt(Math.Abs(dx) / PUSH_STEP);
        for (int left = steps - 1; left >= 0; left--) ShoveOnce(x - left * dx / steps, dx / steps, halfWidth, tread);
    }

    void ShoveOnce(float x, float dx, float halfWidth, float tread)
    {
        int dir = Maths.Side(dx), lead = Col(x + dir * halfWidth);

        // Each pixel of the way takes a little, so that a column has lost the share "tread" once the whole wedge has passed it.
        // A share of 1 can't be reached like that: its logarithm would be infinite.
        float share = Math.Min(1, Math.Abs(dx) * Maths.Log(1 - Math.Min(0.95f, tread)) / -PUSH_WIDTH), pushed = 0;
        for (int i = 0, c = lead; i < PUSH_WIDTH && c >= 0 && c < depths.Length; i++, c += dir)
        {
            if (depths[c] <= PACK) continue;
            float loss = share * (depths[c] - PACK);
            depths[c] -= loss;
            pushed += loss;
            Stir(c, 1 - (float)i / PUSH_WIDTH);
        }
        if (pushed <= 0) return;
        int heap = lead + PUSH_WIDTH * dir;
        Disturb(lead, heap + HEAP_WIDTH * dir);
        AddHeap(heap, dir, HEAP_WIDTH, (1 - FLYING_SHARE) * KEEP * pushed);
        if ((clod += FLYING_SHARE * KEEP * pushed) < CLOD_SIZE) return;
        var speed = new Vector2(Vary(14, 34) * dir, Vary(16, 34));
        Add(ThrowClod(heap - origin, speed, 2 * speed.Y / GRAVITY), clod);
        clod = 0;
    }
}
