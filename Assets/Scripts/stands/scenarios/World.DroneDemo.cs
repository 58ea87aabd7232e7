namespace Tarnwel;

// "--drone": ore keeps falling, the belt keeps emptying, and now and then a glider comes to scare the drone.
public partial class World
{
    /// <summary>Seconds until the next chunk falls, the next leaves the belt, and the glider comes or goes.</summary>
    float dropT, eatT, gliderT;
    Enemy demoGlider;

    public void DroneDemo(float delta)
    {
        if (!droneDemo || !Drone.Lives()) return;
        DropDemoOre(delta);
        EatDemoOre(delta);
        SendDemoGlider(delta);
    }

    void DropDemoOre(float delta)
    {
        const float EVERY = 4, HEIGHT = 60, SCATTER = 40;
        const int ENOUGH = 3;
        dropT -= delta;
        if (dropT > 0 || OreShard.All.Count >= ENOUGH) return;
        dropT = EVERY;
        float x = Factory.Alive()?.X ?? 0;
        if (OreNodes.Count > 0) x = OreNodes[Dice.Range(0, OreNodes.Count)].X + Dice.Range(-SCATTER, SCATTER);
        Under<OreShard>(Stage).Init(new(x, HEIGHT), new(Dice.Range(-30f, 30f), 20), flipped: false);
    }

    void EatDemoOre(float delta)
    {
        const float EVERY = 6;
        eatT -= delta;
        if (eatT <= 0 && Factory.Alive()?.Belt.Alive()?.TakeBack() == true) eatT = EVERY;
    }

    void SendDemoGlider(float delta)
    {
        const float STAYS = 10, AWAY = 8, DISTANCE = 230;
        const int FIRST_DAY = 5;
        gliderT -= delta;
        if (gliderT > 0) return;
        if (demoGlider.Lives())
        {
            demoGlider.Flee();
            (demoGlider, gliderT) = (null, AWAY);
            return;
        }
        (demoGlider, gliderT) = (Under<Glider>(Stage), STAYS);
        demoGlider.Init(Drone.X < 0 ? -1 : 1, Math.Max(Day, FIRST_DAY));
        demoGlider.X = Drone.X + (Dice.value < 0.5f ? -DISTANCE : DISTANCE);
        Enemies.Add(demoGlider);
    }
}
