namespace Tarnwel;

/// <summary>
/// What --drone shows: ore keeps falling, the belt keeps emptying, and now and then a glider comes to scare the drone.
/// </summary>
sealed class DroneShow(World w)
{
    /// <summary>Chunks of ore that may lie about at once.</summary>
    const int DRONE_DEMO_SHARDS = 3;

    /// <summary>Seconds between two chunks that fall, and between two that are taken from the belt.</summary>
    const float DRONE_DEMO_DROP = 4, DRONE_DEMO_EAT = 6;

    /// <summary>Seconds for which a glider stays, and until the next one comes.</summary>
    const float DRONE_DEMO_GLIDE = 10, DRONE_DEMO_WAIT = 8;

    /// <summary>Pixels from the drone at which the glider appears.</summary>
    const float DRONE_DEMO_AHEAD = 230;

    /// <summary>
    /// Seconds until the next chunk falls, until the next is taken from the belt, and until the glider comes or goes.
    /// </summary>
    float dropT, eatT, gliderT;
    Enemy demoGlider;

    public void DroneDemo(float delta)
    {
        if (!w.droneDemo || !w.Drone.Lives()) return;
        DropDemoOre(delta);
        EatDemoOre(delta);
        SendDemoGlider(delta);
    }

    void DropDemoOre(float delta)
    {
        const float HEIGHT = 60, SCATTER = 40;
        dropT -= delta;
        if (dropT > 0 || OreShard.All.Count >= DRONE_DEMO_SHARDS) return;
        dropT = DRONE_DEMO_DROP;
        float x = w.Factory.Alive()?.X ?? 0;
        if (w.OreNodes.Count > 0) x = w.OreNodes[Dice.Range(0, w.OreNodes.Count)].X + Dice.Range(-SCATTER, SCATTER);
        World.Under<OreShard>(w.Stage).Init(new(x, HEIGHT), speed: new(Dice.Range(-30f, 30f), 20), flipped: false);
    }

    void EatDemoOre(float delta)
    {
        eatT -= delta;
        if (eatT <= 0 && w.Factory.Alive()?.Belt.Alive()?.TakeBack() == true) eatT = DRONE_DEMO_EAT;
    }

    void SendDemoGlider(float delta)
    {
        gliderT -= delta;
        if (gliderT > 0) return;
        if (demoGlider.Lives())
        {
            demoGlider.Flee();
            (demoGlider, gliderT) = (null, DRONE_DEMO_WAIT);
            return;
        }
        (demoGlider, gliderT) = (World.Under<Glider>(w.Stage), DRONE_DEMO_GLIDE);
        demoGlider.Init(w.Drone.X < 0 ? -1 : 1);
        demoGlider.X = w.Drone.X + (Dice.value < 0.5f ? -DRONE_DEMO_AHEAD : DRONE_DEMO_AHEAD);
        w.Enemies.Add(demoGlider);
    }
}
