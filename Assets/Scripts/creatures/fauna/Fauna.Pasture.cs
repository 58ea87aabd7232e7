namespace Tarnwel;

// The herd comes out of one den in the morning, one by one, and goes home at night or in a dust storm.
public sealed partial class Fauna
{
    /// <summary>
    /// Pixels to the first animal's pasture, at least and at most: from the cave towards the base, or from a den on show.
    /// </summary>
    const float CAVE_NEAR = 150, CAVE_FAR = 400, SHOW_NEAR = 70, SHOW_FAR = 150;

    /// <summary>
    /// Minimum and maximum pixels from the first animal's pasture to that of number 1. For the others they are multiplied by the
    /// animal's number, so neighbours may be closer to each other.
    /// </summary>
    const float SPREAD_NEAR = 34, SPREAD_FAR = 58;

    /// <summary>Share by which the pause varies between two animals that leave the den.</summary>
    const float GAP_JITTER = 0.3f;

    /// <summary>
    /// An animal that still waits in its den, for Wait seconds. Side of the map: −1 or 1. Pasture: world x where it will graze.
    /// Fill: grams that players can draw from it. FromWoods: whether it comes out of the den in the woods.
    /// </summary>
    readonly record struct Due(Kind Kind, int Side, float Pasture, float Fill, float Wait, bool FromWoods);

    readonly List<Due> due = [];

    /// <summary>
    /// Animals of yesterday's herd that were still on their way home at dawn: from the pasture to the woods takes longer than a
    /// night. Some objects may be gone.
    /// </summary>
    readonly List<Grazer> late = [];
    Den showDen;

    /// <summary>Lets every herd come out of this den and graze in front of it, from the first day on.</summary>
    public void Showcase(Den den) => showDen = den;

    /// <summary>Sends yesterday's herd home, or removes it where nobody sees it, and chooses today's.</summary>
    public void Dawn()
    {
        if (World.ToolWorld)
        {
            Vacate();
            return;
        }
        var w = World.I.Alive();
        Recall(w);
        due.Clear();
        metToday = false;
        DawnPasture(w);
    }

    /// <summary>Sends the herd home. Lone animals keep their own hours.</summary>
    public void Leave()
    {
        due.Clear();
        foreach (var beast in Beasts)
            if (beast.Lives() && LairWith(beast) == null) beast.Leave();
    }

    /// <summary>Removes yesterday's herd if it is still out; animals on a screen walk home instead.</summary>
    void Recall(World w)
    {
        late.Clear();
        for (int i = Beasts.Count - 1; i >= 0; i--)
        {
            var beast = Beasts[i].Alive();
            if (beast is { kind.Lone: true }) continue;
            if (beast != null && w != null && w.OnScreen(beast.X, beast.Half))
            {
                beast.Leave();
                late.Add(beast);
            }
            else Remove(i);
        }
    }

    void DawnPasture(World w)
    {
        int count = Maths.RoundInt(Herd.count);
        var shown = showDen.Alive();
        if (count < 1 || shown == null && w != null && w.Day <= Maths.RoundInt(Herd.fromDay)) return;
        int side = shown?.Side ?? (Dice.value < 0.5f ? -1 : 1);
        var den = shown ?? w?.HerdDen(side);
        side = den?.Side ?? side;
        float first;
        if (shown != null) first = shown.DoorX - Dice.Range(SHOW_NEAR, SHOW_FAR) * side;
        else first = (World.CAVE_X - Dice.Range(CAVE_NEAR, CAVE_FAR)) * side;
        Muster(count, side, first, den, fromWoods: den != null && den == w?.WoodsDen);
    }

    /// <summary>
    /// Chooses today's animals: all of one kind that the player has met least often, or a mix once he knows every kind well. They
    /// leave the den one by one; without a den they are on their pasture at once.
    /// </summary>
    /// <param name="first">World x of the first animal's pasture; the others graze nearer to the middle.</param>
    void Muster(int count, int side, float first, Den den, bool fromWoods)
    {
        bool mixing = Mixing;
        var stranger = mixing ? null : Stranger(Haunt.Pasture);
        float wait = 0;
        for (int i = 0; i < count && (mixing ? AnyKind(Haunt.Pasture) : stranger) is { } kind; i++)
        {
            float pasture = first - Dice.Range(SPREAD_NEAR, SPREAD_FAR) * i * side, fill = Dice.Range(0, FIRST_FILL);
            if (den == null)
            {
                Spawn(kind, side, pasture, fill);
                continue;
            }
            due.Add(new(kind, side, pasture, fill, wait, fromWoods));
            wait += Math.Max(0, Herd.denGap) * Dice.Range(1 - GAP_JITTER, 1 + GAP_JITTER);
        }
    }

    void LetOut(float delta, World w)
    {
        for (int i = 0; i < due.Count; i++)
        {
            var next = due[i] = due[i] with { Wait = due[i].Wait - delta };
            if (next.Wait > 0) continue;
            due.RemoveAt(i--);
            var den = (next.FromWoods ? w?.WoodsDen.Alive() : null) ?? w?.DenOf(next.Side);
            if (den == null) Spawn(next.Kind, next.Side, next.Pasture, next.Fill);
            else Spawn(next.Kind, den.Side, den.DeepX, next.Fill).Emerge(den, next.Pasture);
        }
    }
}
