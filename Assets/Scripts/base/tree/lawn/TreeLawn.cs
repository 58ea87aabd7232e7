namespace Tarnwel;

/// <summary>
/// The lawn on the plinth's deck. It comes up around the trunk once there is oxygen, and then sways; on calm days a ladybird
/// climbs one of its blades, and a bee looks in.
/// </summary>
public sealed partial class TreeLawn
{
    const float SWAY_FPS = 7;

    /// <summary>Seconds in which the lawn grows when the launch key --moss asks to see it (Plinth.MossDemo).</summary>
    const float DEMO = 30;

    readonly SpriteRenderer lawn, bug, bee;
    readonly Sprite[] growF, swayF, bugF, beeF;
    readonly float baseY;

    static GameConfig.TreeCfg Cfg => GameConfig.I.tree;

    public TreeLawn(SceneObject parent, float deckY, int order)
    {
        baseY = deckY;
        growF = Tex.Maybe("tree_lawn_grow");
        swayF = Tex.Maybe("tree_lawn");
        bugF = Tex.Maybe("tree_lawn_bug");
        beeF = Tex.Maybe("tree_lawn_bee");
        lawn = Make(parent, "tree_lawn", order);
        bug = Make(parent, "lawn_bug", order + 1);
        bee = Make(parent, "lawn_bee", order + 2);
        lawn.Object.LocalPosition = new(0, baseY);
        bugWait = SharedRandom.Range(0.3f, 1f) * Cfg.lawnBugEvery;
        beeWait = SharedRandom.Range(0.3f, 1f) * Cfg.lawnBeeEvery;
    }

    /// <summary>Adds a hidden layer. Its material makes it as dry as the biome's grass, so it stays green in a wet one.</summary>
    static SpriteRenderer Make(SceneObject parent, string name, int order) =>
        parent.AddSprite(name, GrassDry.Material, order, shown: false);

    /// <param name="ready">Whether the plinth has been repaired.</param>
    public void Tick(World w, bool ready, float dt)
    {
        bool grows = growF != null && swayF != null && w.Lives() && ready;
        float grown = !grows ? 0 : Plinth.MossDemo ? WorldTime.Now / DEMO : w.oxyRun / Math.Max(Cfg.lawnPlinthTime, 1);
        if (grown < 1)
        {
            int frame = grows ? Math.Clamp((int)(Maths.Clamp01(grown) * (growF.Length - 1) + 0.0001f), 0, growF.Length - 1) : 0;
            lawn.Enabled = frame > 0;
            if (lawn.Enabled) lawn.Sprite = growF[frame];
            bug.Enabled = bee.Enabled = false;
            return;
        }
        lawn.Enabled = true;
        lawn.Sprite = swayF[(int)(WorldTime.Now * SWAY_FPS) % swayF.Length];
        bool fair = !Weather.I.Lives() || Weather.I.Now is Weather.Phase.Clear or Weather.Phase.Overcast;
        bool calm = w.Daylight > 0.4f && !w.IsNight && fair;
        Bug(dt, calm);
        Bee(dt, calm);
    }

    /// <summary>Returns the pixels from the lawn's middle to the middle of a column of its picture.</summary>
    static float ColX(int column) => column - TreeLawnData.W / 2 + 0.5f;

    void Put(SpriteRenderer guest, Sprite sprite, float x, float y, bool flip)
    {
        guest.Enabled = true;
        guest.Sprite = sprite;
        guest.FlipX = flip;
        guest.Object.LocalPosition = new(x, y + baseY);
    }
}
