/*
 * Paints thirty robots on one page, running twice through the fifteen chassis. Parade renders each
 * row on a stage of its own and copies a band of it to the page. Stand picks the parts by
 * arithmetic on the robot's number, so the order of both tables matters.
 */
using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>Every chassis with some body and head that go with it, on the march.</summary>
static class RobotScene
{
    /// <summary>
    /// Three tops for each run of five chassis, in the same order of families; Neck is the head's
    /// height above the body's foot.
    /// </summary>
    static readonly (string Head, string Body, int Neck)[] Tops =
    [
        ("head_worker", "body_worker_hammer", 15), ("head_worker_miner", "body_worker_drill", 15), ("head_worker_repair", "body_worker_welder", 15),
        ("head_gardener", "body_garden_spade", 23), ("head_gardener", "body_garden_can", 15), ("head_gardener", "body_garden_tentacles", 15),
        ("head_soldier", "body_soldier_mg", 22), ("head_soldier", "body_soldier_rocket", 22), ("head_soldier", "body_soldier_laser", 22),
    ];

    static readonly (string Sheet, int Seat)[] Chassis =
    [
        ("chassis_biped", 19), ("chassis_hexapod", 14), ("chassis_worker_tracks", 17), ("chassis_worker_hover", 18), ("chassis_worker_wheels", 18),
        ("chassis_garden_legs", 20), ("chassis_garden_spider", 11), ("chassis_garden_tracks", 13), ("chassis_garden_hover", 9), ("chassis_garden_wheels", 10),
        ("chassis_chicken", 21), ("chassis_soldier_spider", 14), ("chassis_tracks", 16), ("chassis_jet", 18), ("chassis_soldier_wheels", 17),
    ];

    /// <summary>
    /// Throws if no sheet has this name.
    /// </summary>
    static Sheet Named(string name) => Catalogue.All.First(c => c.Sheet.Name == name).Sheet;

    public static Picture Parade(Hour hour)
    {
        const int rowHeight = 84, across = 76;
        var page = new Picture(across * 8, rowHeight * 4);
        for (int row = 0; row < 4; row++)
        {
            var stage = new Stage(hour);
            stage.Strip(Ground.Cut, 0);
            // The last row ends after six robots, numbers 24 to 29.
            for (int i = 0; i < 8 && row * 8 + i < 30; i++) Stand(stage, row * 8 + i, 30 + i * across);
            var strip = stage.Render();
            int top = row * rowHeight;
            // Copies 76 rows above the ground line and 8 below it.
            page.Each((x, y, _) => strip[x, Stage.Line - rowHeight + 8 + y - top], top, top + rowHeight);
        }
        return page;
    }

    static void Stand(Stage stage, int i, float x)
    {
        var (chassis, seat) = Chassis[i % 15];
        // The second pass shifts the top by one: robot 7 takes top 4, robot 22 on the same chassis
        // top 5.
        var (head, body, neck) = Tops[i % 15 / 5 * 3 + (i + i / 15) % 3];
        stage.Stand(Named(chassis), x, i / 15 * 4);
        stage.Stand(Named(body), x, i / 15 * (i % 5), seat);
        stage.Stand(Named(head), x, 0, seat + neck);
    }
}
