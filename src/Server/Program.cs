Console.WriteLine("The game server is not open yet.");
