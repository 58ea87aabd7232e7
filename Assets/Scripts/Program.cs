System.Console.WriteLine("Tarnwel");
