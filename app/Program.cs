Console.WriteLine("Loffa's Airport");
