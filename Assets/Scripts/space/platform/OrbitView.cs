namespace Tarnwel;

/// <summary>What is seen from orbit lies on layers of its own, so that the first view can show space alone.</summary>
public static class OrbitView
{
    /// <summary>Layer of the interface. Nothing lies there, as the interface is drawn without a camera.</summary>
    public const int UI = 5;

    /// <summary>Layer of the bodies in the sky and their lights.</summary>
    public const int BODIES = 27;

    /// <summary>Layer of the sky's backdrops.</summary>
    public const int SKY = 28;

    /// <summary>Layer of the platform, the rockets and whatever else is in orbit.</summary>
    public const int ORBIT = 29;

    /// <summary>
    /// Layer of what lets the sun's shafts through in orbit, as <see cref="SunShafts.CLEAR_LAYER"/> does on the ground.
    /// </summary>
    public const int CLEAR = 31;

    /// <summary>All that a camera shows from space.</summary>
    public const int OrbitMask = 1 << UI | 1 << BODIES | 1 << SKY | 1 << ORBIT | 1 << CLEAR;

    /// <summary>Share of space in a view from which on it shows nothing of the ground.</summary>
    public const float ALL_SPACE = 0.99f;

    [Party] static readonly List<SceneObject> orbit = [], sky = [], bodies = [];
    [Lasting(Because.SCRATCH)] static readonly Stack<SceneObject> walk = new();

    /// <summary>The camera's own mask, kept while it is <see cref="masked"/> to space.</summary>
    [Party] static int normalMask = -1;
    [Party] static bool masked;

    /// <summary>Number of frames for which the camera is still to see the ground as well, even in space.</summary>
    [Party] static int unmask;

    /// <summary>Whether the first view is up in space. Unmask can still have the ground drawn there.</summary>
    public static bool On => LightCore.SpaceK >= ALL_SPACE;

    /// <summary>Registers an object that is seen from orbit, with all that hangs below it now or later.</summary>
    public static void Add(SceneObject go) => Register(orbit, go, ORBIT);

    /// <summary>Registers a body of the sky, or one of its lights.</summary>
    public static void Body(SceneObject go) => Register(bodies, go, BODIES);

    /// <summary>Registers a backdrop of the sky. Its children keep their layers.</summary>
    public static void Sky(SceneObject go)
    {
        if (!go.Lives()) return;
        sky.Add(go);
        go.Layer = SKY;
    }

    /// <summary>
    /// Unregisters an object and all below it, and moves them onto the given layer, but for those on <see cref="CLEAR"/> or on a
    /// layer that only one player sees.
    /// </summary>
    public static void Leave(SceneObject root, int layer)
    {
        if (!root.Lives()) return;
        foreach (var list in (ReadOnlySpan<List<SceneObject>>)[orbit, sky, bodies])
            list.RemoveAll(go => !go.Lives() || Within(go, root));
        Tag(root, layer);
    }

    /// <summary>
    /// Draws the ground as well for at least this number of frames, so that it doesn't stutter when it comes into view later.
    /// </summary>
    public static void Unmask(int frames) => unmask = Math.Max(unmask, frames);

    /// <summary>
    /// Whether a camera shows nothing of the ground. Of two players' cameras, each also shows what only its own player may see.
    /// </summary>
    public static bool SpaceOnly(Camera cam) =>
        (cam.Mask & ~(OrbitMask | 1 << World.ViewOnlyLayer(seat: 0) | 1 << World.ViewOnlyLayer(seat: 1))) == 0;

    /// <summary>Returns the layers that the first view's camera sees on the ground.</summary>
    public static int GroundMask(Camera cam) => masked ? normalMask : cam.Mask;

    /// <summary>Updates the layers and the camera's mask. Called once a frame, with the first view's camera.</summary>
    public static void Apply(Camera cam)
    {
        if (!cam.Lives()) return;
        TagAll(orbit, ORBIT);
        TagAll(bodies, BODIES);
        sky.RemoveAll(static go => !go.Lives());
        foreach (var go in sky) go.Layer = SKY;

        bool spaceOnly = On && unmask < 1;
        if (unmask > 0) unmask--;
        if (spaceOnly != masked) Switch(cam, spaceOnly);
        if (spaceOnly) cam.Mask = OrbitMask;
    }

    static void Switch(Camera cam, bool toSpace)
    {
        masked = toSpace;
        if (toSpace) normalMask = cam.Mask;
        else cam.Mask = normalMask;
        if (!World.CamTrace) return;
        Log.Info((toSpace ? "ход: кадр видит только космос, кадр " : "ход: Земля снова в кадре, кадр ") + Time.Frame);
    }

    static void Register(List<SceneObject> list, SceneObject go, int layer)
    {
        if (!go.Lives()) return;
        list.Add(go);
        Tag(go, layer);
    }

    static bool Within(SceneObject go, SceneObject root)
    {
        while (go != null && go != root) go = go.Parent;
        return go != null;
    }

    static void TagAll(List<SceneObject> list, int layer)
    {
        list.RemoveAll(static go => !go.Lives());
        for (int i = list.Count - 1; i >= 0; i--) Tag(list[i], layer);
    }

    static void Tag(SceneObject root, int layer)
    {
        walk.Clear();
        walk.Push(root);
        while (walk.TryPop(out var go))
        {
            if (go.Layer == SunShafts.CLEAR_LAYER) go.Layer = CLEAR;
            else if (go.Layer != CLEAR && !World.IsViewOnlyLayer(go.Layer)) go.Layer = layer;
            foreach (var child in go.Children) walk.Push(child);
        }
    }
}
