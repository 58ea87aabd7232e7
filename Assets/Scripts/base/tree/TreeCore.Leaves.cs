namespace Tarnwel;

// Leaves and drops that the tree lets go.
public partial class TreeCore
{
    /// <summary>The dryness from which leaves fall, and from which whole handfuls do.</summary>
    const float LEAF_FROM = 0.12f, HANDFUL_FROM = 0.5f;

    /// <summary>Half width in pixels of a crown that sheds the configured number of leaves once it is all dry.</summary>
    const float LEAF_CROWN = 48;

    /// <summary>Pixels from the dome's middle within which leaves stay, a little off the glass.</summary>
    const float GLASS_IN = DOME_HALF - 4;

    /// <summary>Seconds until the next dry leaf falls, and until the next handful of them does.</summary>
    float fallT, gustT = 2;

    /// <summary>Seconds until the next drop runs down the inside of the glass, and until the next one falls from the leaves.</summary>
    float dewT, dripT;

    /// <summary>Makes an object that has the tree's parent in the scene.</summary>
    T AddBeside<T>(string name) where T : Component, new() => new SceneObject(name, Object.Parent).Add<T>();

    /// <summary>Returns a place in the crown for a point of the unit circle. The crown is flatter above its middle.</summary>
    Vector2 LeafSpot(Vector2 p) => CrownAt + p * CrownSpread * new Vector2(1, p.Y > 0 ? 0.55f : 1);

    void ShedDry(float dt)
    {
        if (Wither <= LEAF_FROM) return;
        float size = Math.Clamp(CrownSpread.X / LEAF_CROWN, 0.35f, 1.4f);
        float dry = Maths.Clamp01((Wither - LEAF_FROM) / (1 - LEAF_FROM));
        float rate = size * (dry * dry * 0.94f + 0.06f) * Cfg.leafFall;
        if (rate > 0)
        {
            // A pause that began when the tree was less dry may be longer than any at this rate.
            const float SHORTEST = 0.4f, LONGEST = 1.6f;
            fallT = Math.Min(fallT - dt, LONGEST / rate);
            if (fallT <= 0)
            {
                fallT = SharedRandom.Range(SHORTEST, LONGEST) / rate;
                DropLeaf(LeafSpot(SharedRandom.InCircle), push: default, crumb: false);
            }
        }
        float gust = Maths.Clamp01((Wither - HANDFUL_FROM) * 2);
        if (gust <= 0 || Cfg.leafHandful < 1) return;
        gustT -= dt;
        if (gustT > 0) return;
        gustT = (2 - gust) * SharedRandom.Range(3f, 7f);
        Handful(Math.Max(1, Maths.RoundInt(size * (0.55f * gust + 0.45f) * Cfg.leafHandful)));
    }

    /// <summary>Drops a handful of leaves as if a dry twig broke off; most handfuls fly outwards.</summary>
    void Handful(int count)
    {
        var way = SharedRandom.OnCircle * SharedRandom.Range(0.55f, 0.95f);
        var spot = LeafSpot(way);
        float side = Maths.Side(way.X);
        if (SharedRandom.Value < 0.3f) side = -side;
        for (int i = 0; i < count; i++)
            DropLeaf(spot + 7 * SharedRandom.InCircle,
                new(side * SharedRandom.Range(10f, 34f), SharedRandom.Range(-3f, 12f)), crumb: false);
        for (int i = 0; i < count / 2 + 4; i++)
            DropLeaf(spot + 5 * SharedRandom.InCircle,
                new(side * SharedRandom.Range(4f, 14f), SharedRandom.Range(-2f, 6f)), crumb: true);
    }

    /// <param name="push">Speed with which the leaf starts.</param>
    /// <param name="crumb">True for a dry crumb of a single pixel.</param>
    void DropLeaf(Vector2 from, Vector2 push, bool crumb)
    {
        var glass = DomeLevel > 0 && !Freed ? new Leaffall.Glass(X, DeckY + DomeHeight - 1 - DOME_HALF, GLASS_IN) : default;
        var leaf = AddBeside<Leaffall>("Leaf");
        if (crumb) leaf.InitCrumb(from, DeckY, GlowOrder, glass, push);
        else leaf.Init(from, DeckY, Wither, GlowOrder, glass, push);
    }

    /// <summary>Makes the leaves burst off when a thief carries the tree away.</summary>
    void ShedLeaves()
    {
        if (lostLevel < 1) return;
        float high = TREE_H[lostLevel];
        for (int i = 0; i < 8 * lostLevel + 14; i++)
        {
            var from = new Vector2(lostX + SharedRandom.Range(-0.45f, 0.45f) * high,
                DeckY + SharedRandom.Range(0.35f, 0.95f) * high);
            AddBeside<Leaffall>("Leaf").Init(from, DeckY, wither: 1, Entity.ORDER_OVERLAY);
        }
    }

    /// <summary>Lets rain run off the leaves.</summary>
    void Drip(float dt)
    {
        dripT -= dt;
        if (dripT > 0) return;
        dripT = SharedRandom.Range(0.1f, 0.26f);
        float high = TREE_H[Level];
        var from = new Vector2(X + SharedRandom.Range(-0.4f, 0.4f) * high, DeckY + SharedRandom.Range(0.45f, 0.85f) * high);
        AddBeside<Droplets>("Drip").InitFall(from, DeckY + 2);
    }

    /// <summary>Lets drops run down the inside of the glass while the tree is watered.</summary>
    void Dew(float dt)
    {
        if (DomeLevel < 1) return;
        dewT -= dt;
        if (dewT > 0) return;
        dewT = SharedRandom.Range(0.18f, 0.5f);
        // The dome's walls are upright at the foot and round above: "cap" is the height of the round part, "up" the share of it
        // that lies below y, and "half" half the dome's width there.
        float y = DomeHeight * SharedRandom.Range(0.35f, 0.9f), cap = Math.Min(DomeHeight, DOME_HALF);
        float up = Maths.Clamp01((y - (DomeHeight - cap)) / cap), half = Math.Max(3, DOME_HALF * MathF.Sqrt(1 - up * up) - 6);
        AddBeside<Droplets>("Dew").InitGlass(new(X + SharedRandom.Range(-half, half), DeckY + y), DeckY + 3);
    }
}
