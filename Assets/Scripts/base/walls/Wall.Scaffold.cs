namespace Tarnwel;

// While a wall is built, the new tier grows out of the ground within a scaffold, which then comes down in pieces.
public partial class Wall
{
    /// <summary>Seconds in which the scaffold goes up.</summary>
    const float ERECT_TIME = 0.8f;

    /// <summary>Seconds in which the scaffold comes down.</summary>
    const float DISMANTLE_TIME = 1.1f;

    /// <summary>Least height in pixels of a piece that falls off the scaffold, except for the last. Not one of TIERS.</summary>
    const int TIER = 8;

    /// <summary>The scaffold's layer in the wall's home band: just in front of the wall's main picture.</summary>
    const int SCAFFOLD_LAYER = L_MAIN + 1;

    /// <summary>Layers: the finished rows of the tier that is being built, and the scaffold while it goes up or comes down.</summary>
    SpriteRenderer rise, scaffold;

    /// <summary>Picture of the whole scaffold.</summary>
    Sprite scaffoldFrame;

    /// <summary>Direction in which the scaffold moves: 1 goes up, −1 comes down; 0 if it stands or there is none.</summary>
    int scaffoldDir;

    /// <summary>Progress of going up or coming down, 0 to 1.</summary>
    float scaffoldT;

    /// <summary>Pixel rows of the scaffold that stand.</summary>
    int scaffoldRows;

    /// <summary>
    /// Opacity of the wall's own picture. While a tier is built, that picture is the finished scaffold: hidden until it is up.
    /// </summary>
    float BodyAlpha => scaffoldDir > 0 ? 0 : 1;

    /// <summary>Returns a layer, which is made when it is first needed, at this sorting order.</summary>
    SpriteRenderer Layer(ref SpriteRenderer layer, string name, int order)
    {
        if (!layer.Lives()) layer = Object.AddSprite(name, Spr.Material);
        layer.Order = order;
        layer.FlipX = Side < 0;
        return layer;
    }

    /// <param name="dir">1 puts the scaffold up, −1 takes it down.</param>
    void StartScaffold(int dir)
    {
        scaffoldFrame = Picture(PendingFrame);
        (scaffoldDir, scaffoldT, scaffoldRows) = (dir, 0, dir > 0 ? 0 : ArtHeight(scaffoldFrame));
        Layer(ref scaffold, "scaffold", homeBand + SCAFFOLD_LAYER);
        scaffold.Color = Color.White;
        scaffold.Sprite = Cut(scaffoldFrame, scaffoldRows);
        scaffold.Enabled = dir < 0;
        if (dir > 0) Dust(strength: 0.4f);
    }

    void StopScaffold()
    {
        scaffoldDir = 0;
        if (scaffold.Lives()) scaffold.Enabled = false;
    }

    void UpdateScaffold(float dt)
    {
        if (scaffoldDir == 0) return;
        int high = ArtHeight(scaffoldFrame);
        if (scaffoldDir > 0)
        {
            scaffoldT = Math.Min(scaffoldT + dt / ERECT_TIME, 1);
            float left = 1 - scaffoldT;
            scaffoldRows = Rows((1 - left * left) * high, high);
        }
        else
        {
            scaffoldT = Math.Min(scaffoldT + dt / DISMANTLE_TIME, 1);
            int target = Rows((1 - Ease.Smooth(scaffoldT)) * high, high);
            if (scaffoldRows - target >= TIER || target == 0 && scaffoldRows > 0)
            {
                DropTier(target, scaffoldRows);
                scaffoldRows = target;
            }
        }
        if (scaffoldT >= 1 && (scaffoldDir > 0 || scaffoldRows < 1))
        {
            StopScaffold();
            return;
        }
        scaffold.Enabled = scaffoldRows > 0;
        scaffold.Sprite = Cut(scaffoldFrame, scaffoldRows);
        scaffold.Color = Spr.Color.WithAlpha(1);
    }

    /// <summary>Rounds a number of rows up, within a picture of this height.</summary>
    static int Rows(float rows, int high) => Math.Clamp(Maths.CeilInt(rows), 0, high);

    /// <summary>Lets the rows between two heights of the scaffold fall off as one piece.</summary>
    void DropTier(int from, int to)
    {
        if (scaffoldFrame.Lives())
            Rubble.Slab(Slice(scaffoldFrame, from, to - from), Pos + new Vector2(0, from), Band + L_MAIN + 2,
                flip: Side < 0, owned: true);
    }

    /// <summary>Shows as many rows of the new tier as the builders have finished.</summary>
    void UpdateRise()
    {
        int rows = 0;
        var goal = Spr.Enabled && Pending && Progress > 0 ? Picture(Goal) : null;
        if (goal.Lives()) rows = Math.Clamp((int)(Progress * ArtHeight(goal)), 0, ArtHeight(goal));
        if (rows < 1)
        {
            if (rise.Lives()) rise.Enabled = false;
            return;
        }
        Layer(ref rise, "rise", Band + L_MAIN - 1);
        rise.Sprite = Cut(goal, rows);
        rise.Color = Spr.Color.WithAlpha(1);
        rise.Enabled = true;
    }
}
