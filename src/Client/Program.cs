Console.WriteLine("Gloamfield");
