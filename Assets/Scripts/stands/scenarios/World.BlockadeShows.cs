namespace Tarnwel;

// The piles of the training pen, shown by launch keys.
public partial class World
{
    /// <summary>Shows two piles on their own, or brings a builder for those of the tutorial.</summary>
    void ShowBlockades()
    {
        if (blockadeDemo) BlockadeSetup();
        if (!blockadeTutorial) return;
        if (KeysAreNew) SpawnWorker(side: 1, HomeX + 30, Robot.Role.Builder);
        Log.Info("--blockade=walls: загон обучения, строитель у базы");
    }

    /// <summary>Puts a pile on either side of the hero. If they are to collapse, the left one does so first.</summary>
    void BlockadeSetup()
    {
        // Pixels from the hero to each pile, and seconds until it collapses.
        const float APART = 110, LEFT_FALLS = 3, RIGHT_FALLS = 13;
        Blockade left = Blockade.Create(Stage, -1, hero.X - APART), right = Blockade.Create(Stage, 1, hero.X + APART);
        if (blockadeFall)
        {
            left?.FallIn(LEFT_FALLS);
            right?.FallIn(RIGHT_FALLS);
        }
        Log.Info($"--blockade: завалы у героя, подножия {Whole(hero.X - APART)} и {Whole(hero.X + APART)}");
    }
}
