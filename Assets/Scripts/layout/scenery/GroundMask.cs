namespace Tarnwel;

/// <summary>Hides what stands out above the ground line. At present nothing in the game needs it.</summary>
public static class GroundMask
{
    /// <summary>Things whose sorting order is above BACK, and at most FRONT, are cut off.</summary>
    const int BACK = 7049, FRONT = 7050;

    [Party] static SpriteMask mask;

    /// <summary>Makes a picture visible below the ground line only.</summary>
    public static void Clip(SpriteRenderer r)
    {
        Ensure();
        r.Masking = Masking.Inside;
    }

    public static void Ensure()
    {
        if (!mask.Lives()) mask = Make("GroundMask", BACK, FRONT);
    }

    /// <summary>A mask over all ground, for things whose sorting order is above "back", and at most "front".</summary>
    public static SpriteMask Make(string name, int back, int front)
    {
        var stage = World.I.Alive()?.Stage;
        var made = new SceneObject(name, stage) { LocalPosition = default, Scale = new(100000, 10000) }.Add<SpriteMask>();
        made.Sprite = new(Texture.White, new(0, 0, 4, 4), new(0.5f, 1), pixelsPerUnit: 4);
        (made.CustomRange, made.BackOrder, made.FrontOrder) = (true, back, front);
        return made;
    }
}
