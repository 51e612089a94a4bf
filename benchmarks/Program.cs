Console.WriteLine("Norvale");
