namespace Tarnwel;

// Once the tree's dome is gone for good, creatures that pass it hop up at it now and then, and a leaf comes down.
public abstract partial class Enemy
{
    /// <summary>Seconds of a hop.</summary>
    const float HOP_TIME = 0.42f;

    /// <summary>Height of a hop in pixels.</summary>
    const float HOP_HIGH = 9;

    /// <summary>Pixels from the tree within which a creature may hop.</summary>
    const float BRUSH_REACH = 26;

    /// <summary>Chance that a creature in reach hops; otherwise it waits as long as after a hop.</summary>
    const float BRUSH_CHANCE = 0.45f;

    /// <summary>Pixels above the ground at which the leaf comes to rest: on the deck under the tree.</summary>
    const float LEAF_GROUND = Plinth.DECK;

    /// <summary>How withered the leaf is, 0 to 1.</summary>
    const float LEAF_DRY = 0.3f;

    /// <summary>The twig that flashes when it is brushed: its height, and the radius of its glow, in pixels.</summary>
    const float TWIG_Y = 54, TWIG_GLOW = 16;

    /// <summary>Seconds that are left of the hop.</summary>
    float hopT;

    /// <summary>Seconds until the next hop may begin.</summary>
    float hopWait = 5;

    void BrushTree(float dt, World w)
    {
        if (hopT > 0) return;
        hopWait -= dt;
        var tree = w.Tree;
        if (hopWait > 0 || !BrushesTree || State == St.Flee) return;
        if (!tree.Lives() || !tree.Freed || Math.Abs(X - tree.X) > BRUSH_REACH) return;
        hopWait = Dice.Range(9f, 22f);
        if (Dice.value > BRUSH_CHANCE) return;

        hopT = HOP_TIME;
        Swing();
        ShakeHit(0.6f);
        var twig = new Vector2(tree.X, TWIG_Y);
        P?.Glow(twig, TWIG_GLOW, new(1, 0.94f, 0.7f, 0.35f), ORDER_OVERLAY);
        P?.Rect(twig, new(3, 3), new(1, 1, 0.9f, 0.8f), ORDER_OVERLAY, unlit: true);
        var from = new Vector2(tree.X + SharedRandom.Range(-30f, 30f), SharedRandom.Range(60f, 130f) + LEAF_GROUND);
        new SceneObject("Leaf", Object.Parent).Add<Leaffall>().Init(from, LEAF_GROUND, LEAF_DRY, ORDER_OVERLAY);
    }

    /// <summary>Goes on with a hop at the tree, if one has begun. (HopStep is for leaps at prey.)</summary>
    void FinishHop(float dt)
    {
        if (hopT <= 0) return;
        hopT -= dt;
        float left = hopT / HOP_TIME;
        Y = left < 0 ? 0 : Maths.Round(HOP_HIGH * Maths.Sin(Maths.PI * (1 - Math.Min(left, 1))));
    }
}
