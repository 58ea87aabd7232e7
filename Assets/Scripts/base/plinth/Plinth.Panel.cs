namespace Tarnwel;

// The displays on the plinth's front: what it asks, what the tree's store holds, the wait until the tree releases its oxygen,
// and the levels reached.
public partial class Plinth
{
    /// <summary>
    /// Pixels from the plinth's middle to that of a row of pips: the price's to the left, the tree's store's to the right.
    /// </summary>
    const float PIPS_AT = 52;

    /// <summary>Height of both rows of pips in pixels.</summary>
    const float PIPS_Y = 10.5f;

    /// <summary>Side of a pip, and distance from one pip to the next, in pixels.</summary>
    const float PIP = 3, PIP_PITCH = 4;

    /// <summary>Number of levels that the dome and the tree can reach, each shown by a dot.</summary>
    const int TIERS = TreeCore.TOP_LEVEL;

    /// <summary>Pixels from the plinth's middle to the first level's dot, and from one level's dot to the next.</summary>
    const float TIER_LEFT = -9, TIER_PITCH = 2;

    /// <summary>Heights in pixels of the dots for the dome's levels and for the tree's.</summary>
    const float TIER_DOME_Y = 20, TIER_TREE_Y = 18;

    /// <summary>Seconds in which a dot appears.</summary>
    const float TIER_FADE = 0.5f;

    /// <summary>Number of dots in the bar that fills until the release. They are two pixels apart.</summary>
    const int BAR_DOTS = 81;

    /// <summary>Height of that bar in pixels.</summary>
    const float BAR_Y = 25;

    static readonly Color TIER_DOME = new Color32(85, 184, 212), TIER_TREE = new Color32(65, 211, 115);
    static readonly Color PRICE = new Color32(255, 186, 96);
    static readonly Color BAR = new(0.48f, 0.88f, 0.34f);

    /// <summary>How visible the dots are: one for each size of the dome, one for each level of the tree.</summary>
    readonly float[] tierDome = new float[TIERS], tierTree = new float[TIERS];

    /// <summary>True for the first frame, also after a load: the dots take their final brightness without fading.</summary>
    bool tierSnap = true;

    void DrawPanel(float dt)
    {
        if (!Paid) DrawPrice(Maths.RoundInt(FixCost), Energy);
        else if (Want > 0) DrawPrice(Maths.RoundInt(Want), Paying);
        if (Tree.Lives() && Tree.Capacity > 0 && Tree.StockShown > 0)
        {
            var row = GiveRow();
            float middle = row.X + (Tree.Capacity * PIP_PITCH - 1) / 2;
            PaintPips(new(middle, row.Y), Tree.Capacity, Tree.Energy, y: 0, PIP_GIVE, Band + L_GEAR, PIP, PIP_PITCH,
                glow: true, Tree.StockShown);
        }
        DrawSeeps(dt);
        DrawWait();
    }

    /// <summary>Draws a pip for each gram of the price, on a lit strip: those that are still to be paid are dark.</summary>
    void DrawPrice(int grams, float paid)
    {
        if (grams < 1) return;
        var middle = new Vector2(X - PIPS_AT, Pos.Y + PIPS_Y);
        float wide = (grams - 1) * PIP_PITCH + PIP;
        var corner = Maths.Round(middle.X - wide / 2, middle.Y) - Vector2.One;
        P.Rect(corner, new(wide + 2, PIP + 2), PRICE, Band + L_GEAR - 1, unlit: true);
        Beacon.NeedPips(middle, grams, paid, PIP, PIP_PITCH, Band + L_GEAR);
    }

    /// <summary>Returns the lower left corner of the store's pips.</summary>
    Vector2 GiveRow() => Maths.Round(X + PIPS_AT - (Tree.Capacity * PIP_PITCH - 1) / 2, Pos.Y + PIPS_Y);

    /// <summary>Draws a row of dots that fills until the release.</summary>
    void DrawWait()
    {
        if (!Tree.Lives() || !Ready) return;
        int dots = Math.Clamp(Maths.RoundInt(Tree.OxyBar * BAR_DOTS), 0, BAR_DOTS);
        // The dots are two pixels apart, so half the bar is BAR_DOTS pixels long.
        var first = new Vector2(Maths.Round(X) - BAR_DOTS, Maths.Round(Pos.Y) + BAR_Y);
        for (int i = 0; i < dots; i++) P.Rect(first + new Vector2(2 * i, 0), Vector2.One, BAR, Band + L_MAIN + 1, unlit: true);
    }

    void DrawTiers(float dt)
    {
        if (!Ready)
        {
            Array.Clear(tierDome);
            Array.Clear(tierTree);
            tierSnap = false;
            return;
        }
        float step = tierSnap ? 1 : dt / TIER_FADE;
        tierSnap = false;
        DrawTier(tierDome, Tree.Lives() ? Tree.DomeLevel : 0, step, TIER_DOME_Y, TIER_DOME);
        DrawTier(tierTree, Tree.Lives() ? Tree.Level : 0, step, TIER_TREE_Y, TIER_TREE);
    }

    void DrawTier(float[] shown, int count, float step, float y, Color tint)
    {
        for (int i = 0; i < TIERS; i++)
        {
            shown[i] = Maths.Toward(shown[i], i < count ? 1 : 0, step);
            if (shown[i] <= 0) continue;
            var dot = Pos + new Vector2(TIER_LEFT + TIER_PITCH * i, y);
            P.Rect(dot, Vector2.One, tint.WithAlpha(Ease.Smooth(shown[i])), Band + L_MAIN + 1);
        }
    }
}
